import { array, nested, number, record, string } from '../../records'
import { inputKey, isFresh, mutationStorage } from './mutation-storage'

/**
 * The keys of mutations that the backend may have executed without confirming them. If a retry with one of these keys is rejected, the
 * first attempt may still have succeeded. Most are idempotency keys. A request without an idempotency key is identified by `requestKey`.
 *
 * Idempotency keys are stored with the input of their mutation. When the user enters equal values on another page, or after the WebView
 * has crashed, the retry reuses the key.
 */
export const unconfirmedKeys = {
  has: (key: string) => readKeys().some(each => each.key === key),
  /** Returns the idempotency key of an unconfirmed mutation with an equal input, or undefined. */
  findByInput: (input: unknown) => readKeys().find(each => isRetryable(each) && each.inputKey === inputKey(input))?.key,
  /** Adds or replaces a key. Without an input, `findByInput` never returns the key. */
  add: (key: string, input?: unknown) =>
    save([
      ...withoutKey(key),
      new UnconfirmedKey({ key, inputKey: input === undefined ? undefined : inputKey(input), createdAt: Date.now() }),
    ]),
  delete(key: string) {
    if (this.has(key)) save(withoutKey(key))
  },
  /** Removes the inputs of all keys, so that `findByInput` no longer returns the keys. */
  forgetInputs: () => save(readKeys().map(key => key.with({ inputKey: undefined }))),
}

class UnconfirmedKey extends record('UnconfirmedKey', {
  inputKey: string.from('order').optional(),
  key: string.from('id'),
  createdAt: number.from('at'),
}) {}

const readKeys = () => (keys ??= mutationStorage.read(storageKey, array(nested(UnconfirmedKey))) ?? [])
const withoutKey = (key: string) => readKeys().filter(each => each.key !== key)
/** A copy in memory, because localStorage may be full. */
let keys: readonly UnconfirmedKey[] | undefined

function save(newKeys: readonly UnconfirmedKey[]) {
  keys = newKeys
  mutationStorage.write(storageKey, newKeys.filter(isRetryable))
}
const storageKey = 'orders in doubt'

/** After 15 minutes, equal values are more likely a new mutation than a retry. */
const isRetryable = ({ inputKey, createdAt }: UnconfirmedKey) =>
  inputKey !== undefined && isFresh(createdAt, 15 * 60_000)
