import type { Pocket } from '../records'
import { findPocket } from '../requests'

/** Without the blanks around it, with which no name is saved. */
const lengthOf = (name: string) => [...name.trim()].length
export const isTooLong = (name: string) => lengthOf(name) > 23
export const isGoodName = (name: string) => lengthOf(name) >= 2 && !isTooLong(name)

/** Whether another pocket has the name, written alike or nearly so. */
export const isNameTaken = async (name: string, account: string | undefined, ownPocket?: Pocket) =>
  Boolean(
    await findPocket(
      ({ id, additionalData }) => id !== ownPocket?.id && isNearly((additionalData?.name ?? '').trim(), name.trim()),
      account,
    ),
  )
/** Neither capitals nor accents make a difference. */
const isNearly = (name: string, other: string) => name.localeCompare(other, 'es', { sensitivity: 'base' }) === 0
