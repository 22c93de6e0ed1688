import { flow } from '../../../screen-kit/navigation/flow'
import { OrderIds } from '../../../screen-kit/order-ids'

/** What the pages of one money move share, from its amount to its voucher: an id for each amount, and how often it has been tried. */
export const moneyFlow = flow(() => ({ ids: new OrderIds(), attempt: 1 }))
