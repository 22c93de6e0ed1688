import { getExitCount, isModuleActive } from '../../host-bridge/module-state'
import type { Page } from '../navigation/page'
import { NotSentError } from './mutation-errors'

/**
 * Guards against late responses. Call it when the user starts something, such as an authentication in the host. The returned function
 * tells whether the response is still expected, which it isn't after the user has left the module.
 *
 * The host's messages don't contain the id of the request that they reply to. With a `messageId`, only the latest request for that message
 * expects a reply, even if another page has sent it.
 */
export function createResponseGuard(messageId?: string): () => boolean {
  const exitCountAtStart = isModuleActive() ? getExitCount() : undefined
  const request = {}
  if (messageId !== undefined) latestRequests.set(messageId, request)
  return () =>
    exitCountAtStart === getExitCount() && (messageId === undefined || latestRequests.get(messageId) === request)
}
const latestRequests = new Map<string, object>()

/** Awaits a promise, and throws if the user has left the page meanwhile: `const open = await awaitOnPage(page, load())`. */
export async function awaitOnPage<T>(page: Page, promise: Promise<T>): Promise<T> {
  const isExpected = createResponseGuard()
  const result = await promise
  if (!isExpected() || !page.isCurrent) throw new NotSentError()
  return result
}
