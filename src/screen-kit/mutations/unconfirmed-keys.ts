import { array, nested, number, record, string } from '../../records'
import { inputKey, isFresh, mutationStorage } from './mutation-storage'

/**
 * Keys of mutations that the backend may have executed, although it hasn't confirmed them. If a retry with the same key is rejected, the
 * first attempt may still have succeeded. A key is either an idempotency key or identifies a request that is safe to repeat.
 *
 * An idempotency key is stored together with the input of its mutation. A user who starts again on another page, or after the WebView has
 * crashed, then retries with that key.
 */
export const unconfirmedKeys = {
  has: (key: string) => readKeys().some(each => each.key === key),
  /** Returns the idempotency key of an unconfirmed mutation with an equal input. */
  findByInput: (input: unknown) => readKeys().find(each => isRetryable(each) && each.inputKey === inputKey(input))?.key,
  /** Without an input, `findByInput` doesn't return the key. */
  add: (key: string, input?: unknown) =>
    save([
      ...withoutKey(key),
      new UnconfirmedKey({ key, inputKey: input === undefined ? undefined : inputKey(input), createdAt: Date.now() }),
    ]),
  delete(key: string) {
    if (this.has(key)) save(withoutKey(key))
  },
  /** After this call, `findByInput` treats each input as a new mutation. */
  forgetInputs: () => save(readKeys().map(key => key.with({ inputKey: undefined }))),
}

class UnconfirmedKey extends record('UnconfirmedKey', {
  inputKey: string.from('order').optional(),
  key: string.from('id'),
  createdAt: number.from('at'),
}) {}

const readKeys = () => (keys ??= mutationStorage.read(storageKey, array(nested(UnconfirmedKey))) ?? [])
const withoutKey = (key: string) => readKeys().filter(each => each.key !== key)
/** Also kept in memory, because localStorage may be full. */
let keys: readonly UnconfirmedKey[] | undefined

function save(newKeys: readonly UnconfirmedKey[]) {
  keys = newKeys
  mutationStorage.write(storageKey, newKeys.filter(isRetryable))
}
const storageKey = 'orders in doubt'

/** After 15 minutes, a user who enters the same values probably wants a new mutation. */
const isRetryable = ({ inputKey, createdAt }: UnconfirmedKey) =>
  inputKey !== undefined && isFresh(createdAt, 15 * 60_000)
