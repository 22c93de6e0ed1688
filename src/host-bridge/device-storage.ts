import { type InferOutput, parseJson, type Schema, stringifyJson } from '../records'
import { logError } from './logger'
import { appSession } from './session'

/** Stores mutations in localStorage, because Android may kill the WebView while a mutation is running. */
export const deviceStorage = {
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

/** Returns the same string for equal inputs of the same user. */
export const inputKey = (input: unknown) => stringifyJson([appSession.user?.id, input])

/** True if at most `lifetime` milliseconds have passed. `Math.abs` handles a clock that was set back. */
export const isFresh = (createdAt: number, lifetime: number) => Math.abs(Date.now() - createdAt) <= lifetime
