import { deviceStorage } from '../../host-bridge/device-storage'
import { array, nested, number, record, string } from '../../records'
import { inputKey, isFresh } from './input-key'

/**
 * The idempotency keys of mutations that are still running, or whose response was lost. If the user enters the same values again, even
 * after the WebView has crashed, the retry reuses the key.
 *
 * For requests without an idempotency key, the result of `requestKey` is stored.
 */
export const unconfirmedKeys = {
  has: (key: string) => readKeys().some(each => each.key === key),
  /** Returns the key of an unconfirmed mutation with an equal input. */
  findByInput: (input: unknown) => readKeys().find(each => isRetryable(each) && each.inputKey === inputKey(input))?.key,
  /**
   * Adds an idempotency key and the input for which `IdempotencyKeys` has created it. Without the input, `findByInput` doesn't find the key,
   * so that no other mutation reuses it.
   */
  add: (key: string, input?: unknown) =>
    save([
      ...withoutKey(key),
      new UnconfirmedKey({ key, inputKey: input === undefined ? undefined : inputKey(input), createdAt: Date.now() }),
    ]),
  delete(key: string) {
    if (this.has(key)) save(withoutKey(key))
  },
  /** Forgets the inputs, so that a mutation with an equal input gets a new idempotency key. */
  forgetInputs: () => save(readKeys().map(key => key.with({ inputKey: undefined }))),
}

class UnconfirmedKey extends record('UnconfirmedKey', {
  inputKey: string.from('order').optional(),
  key: string.from('id'),
  createdAt: number.from('at'),
}) {}

const readKeys = () => (keys ??= deviceStorage.read(storageKey, array(nested(UnconfirmedKey))) ?? [])
const withoutKey = (key: string) => readKeys().filter(each => each.key !== key)
/** The stored keys are also kept in memory, in case localStorage is full. */
let keys: readonly UnconfirmedKey[] | undefined

function save(newKeys: readonly UnconfirmedKey[]) {
  keys = newKeys
  deviceStorage.write(storageKey, newKeys.filter(isRetryable))
}
const storageKey = 'orders in doubt'

/** True if a mutation with an equal input counts as a retry. After 15 minutes, it is more likely a new mutation. */
const isRetryable = ({ inputKey, createdAt }: UnconfirmedKey) =>
  inputKey !== undefined && isFresh(createdAt, 15 * 60_000)

save(readKeys()) // deletes expired keys of earlier starts
