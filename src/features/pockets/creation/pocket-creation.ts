import { flow } from '../../../screen-kit/navigation/flow'
import type { Page } from '../../../screen-kit/navigation/page'
import { MissingRouteArgumentError } from '../../../screen-kit/navigation/route'
import { OrderIds } from '../../../screen-kit/order-ids'
import type { Goal } from '../form/goal'
import { PocketCreationRequest } from '../pocket-changes'

/** What the pages that create a pocket share, from its name to its confirmation. */
export const pocketCreation = flow(() => ({ ids: new OrderIds(), draft: new PocketCreationRequest(), attempt: 1 }))

/** What makes a pocket another one than that which was ordered before. */
export const wishesIn = ({ amount, type, additionalData }: PocketCreationRequest) => ({ amount, type, additionalData })

/** The last step of the description. */
export function createPocket(page: Page, { amount, date }: Goal) {
  const { ids, draft } = pocketCreation.getState()
  const whole = draft.with({ amount, additionalData: draft.additionalData.with({ dateEnd: date || undefined }) })
  pocketCreation.setState({ draft: whole.with({ traceabilityId: ids.of(wishesIn(whole)) }) })
  page.open('pockets/create_pockets_transaction', { transition: 'right' })
}

/** The page that creates it may be opened by somebody who has described none. */
export function describedPocket(): PocketCreationRequest {
  const { draft } = pocketCreation.getState()
  if (draft.additionalData.name === '') throw new MissingRouteArgumentError()
  return draft
}
