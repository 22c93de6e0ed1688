import { equals } from '../../records'
import { uuid } from '../uuid'
import type { Mutation } from './mutation'
import { unconfirmedKeys } from './unconfirmed-keys'

/**
 * Creates idempotency keys for a mutation, such as a money transfer. A retry with an equal input reuses the key, so the backend executes the
 * mutation only once.
 *
 *     export const transferFlow = flowState(() => new IdempotencyKeys())
 *     const idempotencyKey = transferFlow.get(page).keyFor(mutation, { request: requestKey(transfer), balance })
 *
 * The input is the whole request without its key, and a value that a successful mutation changes, here the balance. Otherwise, after a lost
 * response, a second transfer of an equal amount would be mistaken for a retry.
 */
export class IdempotencyKeys {
  /** Counts the attempts for the error view, which resets the number when the user leaves. Doesn't tell whether a request was sent. */
  attemptCount = 1
  /** The idempotency key of the current attempt. */
  latestKey = uuid()
  private readonly sent: { readonly input: unknown; readonly key: string; hasSucceeded?: true }[] = []

  /** Returns the idempotency key for a mutation. Call this function just before you send the request. */
  keyFor(mutation: Pick<Mutation<unknown>, 'onResult' | 'isUnconfirmedRetry'>, input: unknown): string {
    const key = this.nextKey(input)
    this.sent.push({ input, key })
    mutation.isUnconfirmedRetry ||= unconfirmedKeys.has(key)
    unconfirmedKeys.add(key, input)
    mutation.onResult(result => {
      if (result.state !== 'unknown') unconfirmedKeys.delete(key)
      else if (!result.canRetry) unconfirmedKeys.add(key) // without the input, so that other flows don't reuse the key
      if (result.state !== 'succeeded') return
      for (const attempt of this.sent) if (attempt.key === key) attempt.hasSucceeded = true
      this.attemptCount = 1
      // After a success, an equal input is a new mutation, not a retry.
      unconfirmedKeys.forgetInputs()
    })
    return key
  }

  /** Returns the key that the next mutation will use. Needed for analytics events. */
  nextKey(input: unknown): string {
    const reusedKey =
      this.sent.find(sent => !sent.hasSucceeded && equals(sent.input, input))?.key ?? unconfirmedKeys.findByInput(input)
    if (reusedKey) this.latestKey = reusedKey
    else if (this.sent.some(({ key }) => key === this.latestKey)) this.latestKey = uuid()
    return this.latestKey
  }
}
