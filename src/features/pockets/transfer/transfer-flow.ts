import { IdempotencyKeys } from '../../../screen-kit/mutations/idempotency-keys'
import { flowState } from '../../../screen-kit/navigation/flow-state'

/** Generates idempotency keys. All pages of a transfer share this generator. */
export const transferFlow = flowState(() => new IdempotencyKeys())
