import { flow } from '../../../screen-kit/navigation/flow'
import type { Page } from '../../../screen-kit/navigation/page'
import { MissingRouteArgumentError, type RouteInput } from '../../../screen-kit/navigation/route'
import { Attempts } from '../../../screen-kit/orders/attempts'
import type { Goal } from '../form/goal'
import { PocketCreationRequest } from '../pocket-changes'

/** What the pages that create a pocket share, from its name to its confirmation. */
export const pocketCreation = flow(() => ({ attempts: new Attempts(), draft: new PocketCreationRequest() }))

/** What makes a pocket another one than that which was ordered before. */
export const wishesIn = ({ amount, type, additionalData }: PocketCreationRequest) => ({ amount, type, additionalData })

/** The last step of the description. */
export function createPocket(page: Page, { amount, date }: Goal) {
  const creation = pocketCreation.of(page)
  const { additionalData } = creation.draft
  creation.draft = creation.draft.with({ amount, additionalData: additionalData.with({ dateEnd: date || undefined }) })
  page.open('pockets/create_pockets_transaction', { transition: 'right' })
}

/** The page that creates it may be opened by somebody who has described none. */
export function describedPocket(_: RouteInput, page: Page): PocketCreationRequest {
  const { draft } = pocketCreation.of(page)
  if (draft.additionalData.name === '') throw new MissingRouteArgumentError()
  return draft
}
