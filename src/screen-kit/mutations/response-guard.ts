import { getExitCount, isModuleActive } from '../../host-bridge/module-state'
import type { Page } from '../navigation/page'
import { NotSentError } from './mutation-errors'

/**
 * Returns a function that checks whether a response is still expected. After the user has left the module, the function returns false, and
 * the caller must ignore the response. Create the guard when the request is sent.
 *
 * The host's replies don't contain a request id. If a `messageId` is passed, only the latest request for this message expects a reply, even
 * if another page has sent that request.
 */
export function createResponseGuard(messageId?: string): () => boolean {
  const exitCountAtStart = isModuleActive() ? getExitCount() : undefined
  const request = {}
  if (messageId !== undefined) latestRequests.set(messageId, request)
  return () =>
    exitCountAtStart === getExitCount() && (messageId === undefined || latestRequests.get(messageId) === request)
}
const latestRequests = new Map<string, object>()

/** Awaits a promise. Throws a `NotSentError` if the user leaves the page before the promise resolves. */
export async function awaitOnPage<T>(page: Page, promise: Promise<T>): Promise<T> {
  const isExpected = createResponseGuard()
  const result = await promise
  if (!isExpected() || !page.isCurrent) throw new NotSentError()
  return result
}
