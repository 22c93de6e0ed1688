import { IdempotencyKeys } from '../../../screen-kit/mutations/idempotency-keys'
import { flowState } from '../../../screen-kit/navigation/flow-state'

/** State shared by all pages of a transfer. */
export const transferFlow = flowState(() => ({ keys: new IdempotencyKeys(), attempts: { count: 1 } }))
