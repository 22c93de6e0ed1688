import { array, stringOrNumber } from '../records'
import { type Codec, Field } from '../records/field'
import { logError } from './logger'

/**
 * A field whose parse errors are logged instead of thrown: the field then counts as missing, and the rest of the record is still shown.
 * Receipts use it, because users must be able to see what they have paid for.
 *
 *     terms: lenient(text.or(''))
 */
export const lenient = <T>({ codec, options }: Field<T, true>): Field<T, true> =>
  new Field(withFallback(options.fallback, codec), options)

export const lenientText = (key: string) => lenient(stringOrNumber.from(key).default(''))

/** A list without the items that can't be parsed. */
export function lenientList<T>({ codec }: Field<T>): Field<readonly T[]> {
  const items = array(new Field<T | undefined>(withFallback(undefined, codec)))
  return new Field({ ...items.codec, parse: json => items.parse(json).filter(item => item !== undefined) })
}

const withFallback = (fallback: unknown, kind: Codec<unknown>): Codec<unknown> => ({
  ...kind,
  parse(json) {
    try {
      return kind.parse(json)
    } catch (error) {
      logError('Invalid field', error)
      return fallback
    }
  },
})
