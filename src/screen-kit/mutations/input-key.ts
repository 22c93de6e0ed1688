import { appSession } from '../../host-bridge/session'
import { stringifyJson } from '../../records'
import { uuid } from '../uuid'

/**
 * Identifies the input of a stored mutation: returns the same string for equal inputs of the same user. It is a hash, because the input
 * contains personal data such as account numbers.
 */
export const inputKey = (input: unknown) => hashText(stringifyJson([appSession.user?.id || unknownUser, input]))

/** Replaces a missing user ID. It differs after each start, because the user may have changed. */
const unknownUser = uuid()

/** Returns a 64-bit hash of a text. The library for other hashes is too large for the script of the first screen. */
function hashText(text: string) {
  let [a, b] = [0x811c9dc5, 0x1000193]
  for (let index = 0; index < text.length; index++) {
    a = Math.imul(a ^ text.charCodeAt(index), 0x1000193)
    b = Math.imul(b ^ text.charCodeAt(index), 0x85ebca6b)
  }
  return `${a >>> 0} ${b >>> 0}`
}

/** True if a mutation was stored at most `lifetime` milliseconds ago. `Math.abs` handles a clock that was set back. */
export const isFresh = (createdAt: number, lifetime: number) => Math.abs(Date.now() - createdAt) <= lifetime
