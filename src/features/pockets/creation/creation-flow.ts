import { boolean } from '../../../records'
import { Attempts } from '../../../screen-kit/mutations/attempts'
import { flowState } from '../../../screen-kit/navigation/flow-state'
import type { Page } from '../../../screen-kit/navigation/page'
import {
  argument,
  type InputParser,
  MissingRouteArgumentError,
  type RouteParams,
} from '../../../screen-kit/navigation/route'
import type { Goal } from '../form/goal'
import { PocketCreationRequest } from '../pocket-changes'

/** State that is shared by all pages on which the user creates a pocket. */
export const creationFlow = flowState(() => ({ attempts: new Attempts(), draft: new PocketCreationRequest() }))

/** Returns the values that identify a new pocket. If they haven't changed since the last attempt, the idempotency key is reused. */
export const creationIdentity = ({ amount, type, additionalData }: PocketCreationRequest) => ({
  amount,
  type,
  additionalData,
})

export interface NewPocketInput {
  /** True if the user comes from the list of pockets. False if the user comes from the introduction for new users. */
  readonly fromList: boolean
}

/** The route's argument is a boolean that says whether the user comes from the list of pockets. */
export const newPocketInput: InputParser<NewPocketInput, boolean> = (route, page) => ({
  fromList: argument(boolean)(route, page),
})

/** Adds the goal to the draft, and opens the page that creates the pocket. */
export function openCreationPage(page: Page, { amount, date }: Goal) {
  const creation = creationFlow.get(page)
  const { additionalData } = creation.draft
  creation.draft = creation.draft.with({ amount, additionalData: additionalData.with({ dateEnd: date || undefined }) })
  page.open('pockets/create_pockets_transaction', { transition: 'right' })
}

/** Returns the pocket that the user wants to create. Throws if the page is opened before the user has entered a name. */
export function pocketDraft(_: RouteParams, page: Page): PocketCreationRequest {
  const { draft } = creationFlow.get(page)
  if (draft.additionalData.name === '') throw new MissingRouteArgumentError()
  return draft
}
