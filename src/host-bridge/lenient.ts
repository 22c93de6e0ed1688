import { array, stringOrNumber } from '../records'
import { type Codec, Field } from '../records/field'
import { logError } from './logger'

/**
 * Treats an invalid field as missing, and logs the error. Used for receipts, so that one invalid detail doesn't hide the rest.
 *
 *     terms: lenient(string.default(''))
 */
export const lenient = <T>({ codec, options }: Field<T, true>): Field<T, true> =>
  new Field(withFallback(options.fallback, codec), options)

export const lenientText = (key: string) => lenient(stringOrNumber.from(key).default(''))

/** Creates an array field that omits invalid items, and logs their errors. */
export function lenientList<T>({ codec }: Field<T>): Field<readonly T[]> {
  const items = array(new Field<T | undefined>(withFallback(undefined, codec)))
  return new Field({ ...items.codec, parse: json => items.parse(json).filter(item => item !== undefined) })
}

const withFallback = (fallback: unknown, codec: Codec<unknown>): Codec<unknown> => ({
  ...codec,
  parse(json) {
    try {
      return codec.parse(json)
    } catch (error) {
      logError('Invalid field', error)
      return fallback
    }
  },
})
