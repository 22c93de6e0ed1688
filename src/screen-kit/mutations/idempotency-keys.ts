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
  /** The key of the next mutation that isn't a retry. */
  private unusedKey = uuid()
  private readonly sent: { readonly input: unknown; readonly key: string; hasSucceeded?: true }[] = []

  /** Returns the idempotency key for a mutation. Call this function just before you send the request. */
  keyFor(mutation: Pick<Mutation<unknown>, 'onResult' | 'isUnconfirmedRetry'>, input: unknown): string {
    const key = this.peek(input)
    if (key === this.unusedKey) this.unusedKey = uuid()
    this.sent.push({ input, key })
    mutation.isUnconfirmedRetry ||= unconfirmedKeys.has(key) || succeededKeys.has(key)
    unconfirmedKeys.add(key, input)
    mutation.onResult(result => {
      if (result.state !== 'unknown') unconfirmedKeys.delete(key)
      else if (!result.canRetry) unconfirmedKeys.add(key) // without the input, so that other flows don't reuse the key
      if (result.state !== 'succeeded') return
      succeededKeys.add(key)
      for (const attempt of this.sent) if (attempt.key === key) attempt.hasSucceeded = true
      // After a success, an equal input is a new mutation, not a retry.
      unconfirmedKeys.forgetInputs()
    })
    return key
  }

  /** Returns the key that a mutation with this input would use now. Analytics events contain it before the mutation starts. */
  peek(input?: unknown): string {
    const sent = this.sent.find(sent => !sent.hasSucceeded && equals(sent.input, input))
    return sent?.key ?? unconfirmedKeys.findByInput(input) ?? this.unusedKey
  }
}

/**
 * The keys of mutations that have succeeded since this page load. Another page may still show the result as unknown, and retry with the same
 * key. If the backend then rejects the duplicate, the mutation hasn't failed.
 */
const succeededKeys = new Set<string>()
