import { Attempts } from '../../../screen-kit/mutations/attempts'
import { flowState } from '../../../screen-kit/navigation/flow-state'

/** The attempts of a transfer, shared by its pages. */
export const transferFlow = flowState(() => new Attempts())
