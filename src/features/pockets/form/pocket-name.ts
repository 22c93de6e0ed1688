import type { Pocket } from '../records'
import { findPocket } from '../requests'

/** Surrounding spaces don't count, because they aren't saved. */
const lengthOf = (name: string) => [...name.trim()].length
export const isTooLong = (name: string) => lengthOf(name) > 23
export const isValidName = (name: string) => lengthOf(name) >= 2 && !isTooLong(name)

/** Ignores differences in case, accents and surrounding spaces. */
export const isNameTaken = async (name: string, account: string | undefined, ownPocket?: Pocket) =>
  Boolean(
    await findPocket(
      ({ id, additionalData }) => id !== ownPocket?.id && isSameName((additionalData?.name ?? '').trim(), name.trim()),
      account,
    ),
  )
const isSameName = (name: string, other: string) => name.localeCompare(other, 'es', { sensitivity: 'base' }) === 0
