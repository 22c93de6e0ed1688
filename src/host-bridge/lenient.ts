import { list, textOrNumber } from '../records'
import { Field, type Kind } from '../records/field'
import { logError } from './logger'

/**
 * A field whose parse errors are logged instead of thrown: the field then counts as missing, and the rest of the record is still shown.
 * Receipts use it, because users must be able to see what they have paid for.
 *
 *     terms: lenient(text.or(''))
 */
export const lenient = <T>({ kind, options }: Field<T, true>): Field<T, true> =>
  new Field(withFallback(options.fallback, kind), options)

export const lenientText = (key: string) => lenient(textOrNumber.from(key).or(''))

/** A list without the items that can't be parsed. */
export function lenientList<T>({ kind }: Field<T>): Field<readonly T[]> {
  const items = list(new Field<T | undefined>(withFallback(undefined, kind)))
  return new Field({ ...items.kind, read: json => items.read(json).filter(item => item !== undefined) })
}

const withFallback = (fallback: unknown, kind: Kind<unknown>): Kind<unknown> => ({
  ...kind,
  read(json) {
    try {
      return kind.read(json)
    } catch (error) {
      logError('Invalid field', error)
      return fallback
    }
  },
})
