import { flow } from '../../../screen-kit/navigation/flow'
import { Attempts } from '../../../screen-kit/orders/attempts'

/** What the pages of one money move share, from its amount to its voucher. */
export const moneyFlow = flow(() => new Attempts())
