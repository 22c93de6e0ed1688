import type { Pocket } from '../records'
import { findPocket } from '../requests'

/** Returns the length without surrounding spaces, because these aren't saved. */
const lengthOf = (name: string) => [...name.trim()].length
export const isTooLong = (name: string) => lengthOf(name) > 23
export const isValidName = (name: string) => lengthOf(name) >= 2 && !isTooLong(name)

/** Checks whether another pocket has the same name. Case, accents and surrounding spaces are ignored. */
export const isNameTaken = async (name: string, account: string | undefined, editedPocket?: Pocket) =>
  Boolean(
    await findPocket(
      ({ id, additionalData }) =>
        id !== editedPocket?.id && isSameName((additionalData?.name ?? '').trim(), name.trim()),
      account,
    ),
  )
const isSameName = (name: string, other: string) => name.localeCompare(other, 'es', { sensitivity: 'base' }) === 0
