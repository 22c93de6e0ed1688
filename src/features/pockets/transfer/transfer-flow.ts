import { Attempts } from '../../../screen-kit/mutations/attempts'
import { flowState } from '../../../screen-kit/navigation/flow-state'

/** Generates the idempotency keys of transfers. Shared by all pages of the transfer flow. */
export const transferFlow = flowState(() => new Attempts())
