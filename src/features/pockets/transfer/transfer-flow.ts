import { Attempts } from '../../../screen-kit/mutations/attempts'
import { flow } from '../../../screen-kit/navigation/flow'

/** The attempts of a transfer, shared by its pages. */
export const transferFlow = flow(() => new Attempts())
