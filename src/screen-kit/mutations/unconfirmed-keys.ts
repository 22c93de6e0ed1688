import { array, nested, number, record, string } from '../../records'
import { inputKey, isFresh, mutationStorage } from './mutation-storage'

/**
 * Idempotency keys of mutations that are running or have an `unknown` result. They are shared by all flows and persisted, so that a user
 * who starts again, even after a crash, retries with the same key. They expire, because an equal input may later be a new mutation.
 */
export const unconfirmedKeys = {
  has: (key: string) => freshKeys().some(each => each.key === key),
  find: (input: unknown) => freshKeys().find(each => each.inputKey === inputKey(input))?.key,
  add: (input: unknown, key: string) =>
    save([...freshKeys(), new UnconfirmedKey({ inputKey: inputKey(input), key, createdAt: Date.now() })]),
  delete: (key: string) => save(freshKeys().filter(each => each.key !== key)),
  clear: () => save([]),
}

class UnconfirmedKey extends record('UnconfirmedKey', {
  inputKey: string.from('order'),
  key: string.from('id'),
  createdAt: number.from('at'),
}) {}

const freshKeys = () => {
  keys ??= mutationStorage.read(storageKey, array(nested(UnconfirmedKey))) ?? []
  return keys.filter(({ createdAt }) => isFresh(createdAt, lifetime))
}
/** Also kept in memory, since the storage may be full. */
let keys: readonly UnconfirmedKey[] | undefined
const lifetime = 15 * 60_000

function save(newKeys: readonly UnconfirmedKey[]) {
  keys = newKeys
  mutationStorage.write(storageKey, newKeys)
}
const storageKey = 'orders in doubt'
