import { IdempotencyKeys } from '../../../screen-kit/mutations/idempotency-keys'
import { flowState } from '../../../screen-kit/navigation/flow-state'

/** Creates the idempotency keys of a transfer. All its pages share this state. */
export const transferFlow = flowState(() => new IdempotencyKeys())
