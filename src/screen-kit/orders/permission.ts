import { departuresSoFar, isHere } from '../../host-bridge/presence'
import { ApiError } from '../../host-bridge/request-errors'
import { stopwatch } from '../../host-bridge/stopwatch'
import type { Page } from '../navigation/page'

/** An order that wasn't sent, so that nothing has happened. */
export class NotOrderedError extends Error {
  override readonly name: string = 'NotOrderedError'
}

/** The backend's own no, or an order that was never sent: nothing has happened. After any other failure, nobody knows. */
export const isRefusal = (error: unknown): error is ApiError | NotOrderedError =>
  error instanceof ApiError || error instanceof NotOrderedError

/**
 * For what only prepares or permits an order, such as an authentication: call it when the user has asked for it, and the returned
 * function when it has come. That waits until the page is seen, and fails where the user has left since, or comes back late. An answer
 * that the host gives by name belongs to the latest question that waits for one of that name, on whichever page.
 */
export function permissionOn(page: Page, answer?: string): () => Promise<void> {
  const departures = isHere() ? departuresSoFar() : undefined
  const question = {}
  if (answer !== undefined) latestQuestions.set(answer, question)
  return async () => {
    const sinceGiven = stopwatch()
    if (answer !== undefined && latestQuestions.get(answer) !== question) throw new NotOrderedError()
    await page.seen()
    if (departures !== departuresSoFar() || sinceGiven() > longestPermission) throw new NotOrderedError()
  }
}
const latestQuestions = new Map<string, object>()

/** The same for a task: `const open = await prepareOn(page, load())`. */
export async function prepareOn<T>(page: Page, task: Promise<T>): Promise<T> {
  const permitted = permissionOn(page)
  const result = await task
  await permitted()
  return result
}

/** Milliseconds. */
export const longestPermission = 5 * 60_000
