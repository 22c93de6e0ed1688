import { flow } from '../../../screen-kit/navigation/flow'
import { uuid } from '../../../screen-kit/uuid'

/**
 * What the pages of one money move share, from its amount to its voucher: the id under which the backend knows all of
 * it, and how often it has been tried.
 */
export const moneyFlow = flow(() => ({ traceabilityId: uuid(), attempt: 1 }))
