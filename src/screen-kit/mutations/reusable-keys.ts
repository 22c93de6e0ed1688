import { deviceStorage } from '../../host-bridge/device-storage'
import { array, nested, number, record, string } from '../../records'
import { inputKey, isFresh } from './input-key'

/**
 * The idempotency keys of mutations that are still running, or whose response was lost. If the user enters the same values again, even
 * after the WebView has crashed, the retry reuses the key.
 */
export const reusableKeys = {
  find: (input: unknown) => freshKeys().find(each => each.inputKey === inputKey(input))?.key,
  add: (key: string, input: unknown) =>
    save([...withoutKey(key), new ReusableKey({ key, inputKey: inputKey(input), createdAt: Date.now() })]),
  delete: (key: string) => save(withoutKey(key)),
  clear: () => save([]),
}

class ReusableKey extends record('ReusableKey', {
  key: string.from('id'),
  inputKey: string.from('order'),
  createdAt: number.from('at'),
}) {}

const storageKey = 'reusable idempotency keys'
const earlierStorageKey = 'orders in doubt' // used by the previous release. The user may retry a payment from before the update
const read = (storageKey: string) => deviceStorage.read(storageKey, array(nested(ReusableKey)))
/** The stored keys are also kept in memory, in case localStorage is full. */
let keys: readonly ReusableKey[] = read(storageKey) ?? read(earlierStorageKey) ?? []

/** After 15 minutes, a mutation with an equal input is more likely a new one than a retry. */
const freshKeys = () => keys.filter(({ createdAt }) => isFresh(createdAt, 15 * 60_000))
const withoutKey = (key: string) => freshKeys().filter(each => each.key !== key)

function save(newKeys: readonly ReusableKey[]) {
  keys = newKeys
  deviceStorage.write(storageKey, newKeys)
}

save(freshKeys()) // deletes expired keys of earlier starts
deviceStorage.delete(earlierStorageKey)
