import { Attempts } from '../../../screen-kit/mutations/attempts'
import { flowState } from '../../../screen-kit/navigation/flow-state'

/** Creates the idempotency keys of transfers. All pages of a transfer share it. */
export const transferFlow = flowState(() => new Attempts())
