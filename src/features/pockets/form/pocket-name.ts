import type { Pocket } from '../records'
import { findPocket } from '../requests'

const trimmedLength = (name: string) => [...name.trim()].length
export const isTooLong = (name: string) => trimmedLength(name) > 23
export const isValidName = (name: string) => trimmedLength(name) >= 2 && !isTooLong(name)

/** Checks whether another pocket has the same name, ignoring case and accents. */
export const isNameTaken = async (name: string, account: string | undefined, editedPocket?: Pocket) =>
  Boolean(
    await findPocket(
      ({ id, additionalData }) =>
        id !== editedPocket?.id && isSameName((additionalData?.name ?? '').trim(), name.trim()),
      account,
    ),
  )
const isSameName = (name: string, other: string) => name.localeCompare(other, 'es', { sensitivity: 'base' }) === 0
