import { type InferOutput, parseJson, type Schema, stringifyJson } from '../records'
import { logError } from './logger'

/** Stores small data in localStorage, which survives a crash of the WebView. HOST-PROTOCOL.md lists what is stored. */
export const deviceStorage = {
  /** Returns undefined if there is no valid value. */
  read<R extends Schema>(key: string, schema: R): InferOutput<R> | undefined {
    try {
      return parseJson(schema, localStorage.getItem(key) ?? '')
    } catch {
      return undefined
    }
  },
  /** Deletes the value if it is an empty list. Has no effect if the storage is full or disabled. */
  write(key: string, value: object) {
    if (Array.isArray(value) && value.length === 0) return deviceStorage.delete(key)
    try {
      localStorage.setItem(key, stringifyJson(value))
    } catch (error) {
      logError('Device storage', error)
    }
  },
  delete(key: string) {
    try {
      localStorage.removeItem(key)
    } catch {}
  },
}
