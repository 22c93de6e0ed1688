import { equals } from '../../records'
import { uuid } from '../uuid'
import type { Mutation } from './mutation'
import { reusableKeys } from './reusable-keys'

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
    else mutation.isUnconfirmedRetry ||= succeededKeys.has(key) || !rejectedKeys.has(key)
    this.sent.push({ input, key })
    rejectedKeys.delete(key)
    reusableKeys.add(key, input)
    mutation.onResult(result => {
      if (result.state === 'rejected') rejectedKeys.add(key)
      if (result.state !== 'unknown' || !result.canRetry) reusableKeys.delete(key)
      if (result.state !== 'succeeded') return
      succeededKeys.add(key)
      for (const attempt of this.sent) if (attempt.key === key) attempt.hasSucceeded = true
      // After a success, an equal input is a new mutation, not a retry.
      reusableKeys.clear()
    })
    return key
  }

  /** Returns the key that a mutation with this input would use now. Analytics events contain it before the mutation starts. */
  peek(input?: unknown): string {
    const sent = this.sent.find(sent => !sent.hasSucceeded && equals(sent.input, input))
    return sent?.key ?? reusableKeys.find(input) ?? this.unusedKey
  }
}

/**
 * The keys of mutations that have succeeded since this page load. Another page may still show the result as unknown, and retry with the same
 * key. If the backend then rejects the duplicate, the mutation hasn't failed.
 */
const succeededKeys = new Set<string>()

/** The keys of rejected mutations. If the backend also rejects a retry with the same key, the retry has really failed. */
const rejectedKeys = new Set<string>()
