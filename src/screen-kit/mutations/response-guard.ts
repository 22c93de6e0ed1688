import { getExitCount, isModuleActive } from '../../host-bridge/module-state'
import type { Page } from '../navigation/page'
import { NotSentError } from './mutation-errors'

/**
 * Call this function when you send a request. It returns a function that tells whether the response is still expected. If the user has left
 * the module since the request, the result is false, and the caller must ignore the response.
 *
 * Replies of the host app contain a message id, but no request id. If you pass the `messageId`, only the latest request expects the reply.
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
  if (!isExpected() || !page.isVisible) throw new NotSentError()
  return result
}
