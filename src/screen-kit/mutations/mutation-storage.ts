import { logError } from '../../host-bridge/logger'
import { appSession } from '../../host-bridge/session'
import { type InferOutput, parseJson, type Schema, stringifyJson } from '../../records'

/** Stores mutations in localStorage, because Android may kill the WebView while a mutation is running. */
export const mutationStorage = {
  read<R extends Schema>(key: string, schema: R): InferOutput<R> | undefined {
    try {
      return parseJson(schema, localStorage.getItem(key) ?? '')
    } catch {
      return undefined
    }
  },
  /** Returns false if the storage is full or disabled. */
  write(key: string, value: object): boolean {
    try {
      localStorage.setItem(key, stringifyJson(value))
      return true
    } catch (error) {
      logError('Mutation storage', error)
      return false
    }
  },
  delete(key: string) {
    try {
      localStorage.removeItem(key)
    } catch {}
  },
}

/** Returns a key that is the same for equal inputs of the same user, even after a page reload. */
export const inputKey = (input: unknown) => stringifyJson([appSession.user?.id, input])

/** True if `createdAt` is at most `lifetime` milliseconds ago. If the user has set back the clock, `createdAt` may be in the future. */
export const isFresh = (createdAt: number, lifetime: number) => Math.abs(Date.now() - createdAt) <= lifetime
