import { requestKey } from '../../../host-bridge/backend-request'
import { boolean } from '../../../records'
import { IdempotencyKeys } from '../../../screen-kit/mutations/idempotency-keys'
import { flowState } from '../../../screen-kit/navigation/flow-state'
import type { Page } from '../../../screen-kit/navigation/page'
import {
  argument,
  type InputParser,
  MissingRouteArgumentError,
  type RouteParams,
} from '../../../screen-kit/navigation/route'
import type { Goal } from '../form/goal'
import { createPocket, PocketCreationRequest } from '../pocket-changes'

/** State shared by all pages on which the user creates a pocket. */
export const creationFlow = flowState(() => ({
  keys: new IdempotencyKeys(),
  attempts: { count: 1 },
  draft: new PocketCreationRequest(),
}))

/** The input for the idempotency key: the request without its key, and without the fingerprint, which changes with each attempt. */
export const creationKeyInput = (draft: PocketCreationRequest) =>
  requestKey(createPocket(draft.with({ traceabilityId: '', fingerprint: undefined })))

export interface NewPocketInput {
  /** False if the user comes from the introduction for new users. */
  readonly fromList: boolean
}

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

/** Returns the draft of the new pocket. Throws an error if the user hasn't entered a name yet. */
export function pocketDraft(_: RouteParams, page: Page): PocketCreationRequest {
  const { draft } = creationFlow.get(page)
  if (draft.additionalData.name === '') throw new MissingRouteArgumentError()
  return draft
}
