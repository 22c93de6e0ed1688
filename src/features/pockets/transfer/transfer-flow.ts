import { Attempts } from '../../../screen-kit/mutations/attempts'
import { flowState } from '../../../screen-kit/navigation/flow-state'

/** Generates the idempotency keys for all pages of a transfer. */
export const transferFlow = flowState(() => new Attempts())
