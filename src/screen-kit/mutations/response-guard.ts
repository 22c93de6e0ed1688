import { getExitCount, isModuleActive } from '../../host-bridge/module-state'
import type { Page } from '../navigation/page'
import { NotSentError } from './mutation-errors'

/**
 * Detects responses that arrive after the user has left the module:
 *
 *     const isExpected = createResponseGuard()
 *     const response = await send(request)
 *     if (!isExpected()) return
 *
 * For replies of the host, pass their `messageId`. Only the latest request then expects a reply.
 */
export function createResponseGuard(messageId?: string): () => boolean {
  const exitCountAtStart = isModuleActive() ? getExitCount() : undefined
  const request = {}
  if (messageId !== undefined) latestRequests.set(messageId, request)
  return () =>
    exitCountAtStart === getExitCount() && (messageId === undefined || latestRequests.get(messageId) === request)
}
const latestRequests = new Map<string, object>()

/** Awaits a promise, and throws an error if the user leaves the page in the meantime. */
export async function awaitWhilePageOpen<T>(page: Page, promise: Promise<T>): Promise<T> {
  const isExpected = createResponseGuard()
  const result = await promise
  if (!isExpected() || !page.isVisible) throw new NotSentError()
  return result
}
