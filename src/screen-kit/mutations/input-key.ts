import { appSession } from '../../host-bridge/session'
import { stringifyJson } from '../../records'

/** Identifies the input of a stored mutation: returns the same string for equal inputs of the same user. */
export const inputKey = (input: unknown) => stringifyJson([appSession.user?.id, input])

/** True if a mutation was stored at most `lifetime` milliseconds ago. `Math.abs` handles a clock that was set back. */
export const isFresh = (createdAt: number, lifetime: number) => Math.abs(Date.now() - createdAt) <= lifetime
