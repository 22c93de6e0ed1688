import { equals } from '../../records'
import { uuid } from '../uuid'
import type { Mutation } from './mutation'
import { unconfirmedKeys } from './unconfirmed-keys'

/**
 * Counts the attempts of a flow and gives each mutation an idempotency key. A retry with an equal input gets the same key, so the backend
 * executes it only once.
 *
 *     export const transferFlow = flow(() => new Attempts())
 *     const traceabilityId = transferFlow.of(page).keyFor(mutation, { pocket: pocket.id, balance: pocket.balance, kind, amount })
 *
 * The input includes the state that the user started from, here the balance. Otherwise a second transfer of the same amount would count
 * as a retry of the first.
 */
export class Attempts {
  count = 1
  /** The key of the latest mutation. Before the first one has run, this is the key that it will get. */
  latestKey = uuid()
  private readonly sent: { readonly input: unknown; readonly key: string; hasSucceeded?: true }[] = []

  keyFor(mutation: Pick<Mutation<unknown>, 'onResult' | 'isUnconfirmedRetry'>, input: unknown): string {
    const key = this.nextKey(input)
    this.sent.push({ input, key })
    mutation.isUnconfirmedRetry ||= unconfirmedKeys.has(key)
    unconfirmedKeys.add(key, input)
    mutation.onResult(result => {
      if (result.state !== 'unknown') unconfirmedKeys.delete(key)
      else if (!result.canRetry) unconfirmedKeys.add(key)
      if (result.state !== 'succeeded') return
      for (const each of this.sent) if (each.key === key) each.hasSucceeded = true
      this.count = 1
      // The balance may return to an earlier value, and an equal input is then no retry.
      unconfirmedKeys.forgetInputs()
    })
    return key
  }

  /** The key that `keyFor` will return for this input. Analytics events need it before the mutation runs. */
  nextKey(input: unknown): string {
    const known =
      this.sent.find(sent => !sent.hasSucceeded && equals(sent.input, input))?.key ?? unconfirmedKeys.findByInput(input)
    if (known) this.latestKey = known
    else if (this.sent.some(({ key }) => key === this.latestKey)) this.latestKey = uuid()
    return this.latestKey
  }
}
