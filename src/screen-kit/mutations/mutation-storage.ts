import { logError } from '../../host-bridge/logger'
import { appSession } from '../../host-bridge/session'
import { type InferOutput, parseJson, type Schema, stringifyJson } from '../../records'

/** Persists mutations in localStorage, because the WebView may be killed while one is running. */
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

/** Identifies a mutation by its user and input. Unlike `keyOf`, it returns the same key after a page load. */
export const inputKey = (input: unknown) => stringifyJson([appSession.user?.id, input])

/** A timestamp in the future is possible, since the phone's clock may have been set back. */
export const isFresh = (createdAt: number, lifetime: number) => Math.abs(Date.now() - createdAt) <= lifetime
