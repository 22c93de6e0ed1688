import { departuresSoFar, isHere } from '../../host-bridge/presence'
import { ApiError } from '../../host-bridge/request-errors'
import type { Page } from '../navigation/page'

/** An order that wasn't sent, so that nothing has happened. */
export class NotOrderedError extends Error {
  override readonly name: string = 'NotOrderedError'
}

/** The backend's own no, or an order that was never sent: nothing has happened. After any other failure, nobody knows. */
export const isRefusal = (error: unknown): error is ApiError | NotOrderedError =>
  error instanceof ApiError || error instanceof NotOrderedError

/**
 * For what only prepares or permits an order, such as an authentication: call it when the user asks for that, and the returned function
 * when it has come. It says whether that still counts: who has left since asks again. An answer that the host gives by name belongs to
 * the latest question that waits for one of that name, on whichever page.
 */
export function permission(answer?: string): () => boolean {
  const departures = isHere() ? departuresSoFar() : undefined
  const question = {}
  if (answer !== undefined) latestQuestions.set(answer, question)
  return () => departures === departuresSoFar() && (answer === undefined || latestQuestions.get(answer) === question)
}
const latestQuestions = new Map<string, object>()

/** The same for a task: `const open = await prepareOn(page, load())`. It fails also for who sees another page by then. */
export async function prepareOn<T>(page: Page, task: Promise<T>): Promise<T> {
  const isPermitted = permission()
  const result = await task
  if (!isPermitted() || !page.isCurrent) throw new NotOrderedError()
  return result
}
