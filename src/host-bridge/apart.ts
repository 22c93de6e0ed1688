import { list, textOrNumber } from '../records'
import { Field, type Kind } from '../records/field'
import { logError } from './logger'

/**
 * A member that is read by itself: one that can't be read is logged and counts as absent, and what stands beside it is still
 * there. So are vouchers and receipts read, since they show what somebody has paid for:
 *
 *     terms: apart(text.or(''))
 */
export const apart = <T>({ kind, options }: Field<T, true>): Field<T, true> =>
  new Field(orElse(options.fallback, kind), options)

/** A text of a voucher; empty where there is none. */
export const apartText = (key: string) => apart(textOrNumber.from(key).or(''))

/** A list whose items are read so: those that can't be read are left out. */
export function listApart<T>({ kind }: Field<T>): Field<readonly T[]> {
  const items = list(new Field<T | undefined>(orElse(undefined, kind)))
  return new Field({ ...items.kind, read: json => items.read(json).filter(item => item !== undefined) })
}

const orElse = (fallback: unknown, kind: Kind<unknown>): Kind<unknown> => ({
  ...kind,
  read(json) {
    try {
      return kind.read(json)
    } catch (error) {
      logError('Unreadable part', error)
      return fallback
    }
  },
})
