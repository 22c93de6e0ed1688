import { flow } from '../../../screen-kit/navigation/flow'
import { uuid } from '../../../screen-kit/uuid'
import { PocketCreationRequest } from '../pocket-changes'

/** What the pages that create a pocket share, from its name to its confirmation. */
export const pocketCreation = flow(() => ({
  /** Under this id the backend and the reports know the whole of it. */
  traceabilityId: uuid(),
  draft: new PocketCreationRequest(),
  attempt: 1,
}))
