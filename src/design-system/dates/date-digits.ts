import { twoDigits } from './two-digits'

/**
 * Reads a day: "2024-01-31". What means a day is that day everywhere, also where a time and a zone stand behind it: as a moment it
 * would be the day before in all of America. A 13th month is the next year's first.
 */
export function readDay(text = ''): Date | undefined {
  const [, year, month, day] = /^(\d+)-(\d+)-(\d+)/.exec(text) ?? []
  return day === undefined ? undefined : new Date(Number(year), Number(month) - 1, Number(day))
}

/** "2024-01-31" */
export const writeDate = (date: Date) =>
  [date.getFullYear(), twoDigits(date.getMonth() + 1), twoDigits(date.getDate())].join('-')

/** "05 Mar", in every language. */
export const englishDay = (date: Date) => `${twoDigits(date.getDate())} ${date.toDateString().slice(4, 7)}`

/** Reads a typed month, day and year: "1/31/2024", or without marks, which some keyboards lack. */
export function parseTypedDate(text: string): Date | undefined {
  const [, month, day, year] = (
    /^(\d\d?)\D(\d\d?)\D(\d{4})$/.exec(text) ??
    /^(\d\d)(\d\d)(\d{4})$/.exec(text) ??
    []
  ).map(Number)
  if (!month || !day || !year) return undefined
  const date = new Date(year, month - 1, day)
  return date.getMonth() === month - 1 && date.getDate() === day ? date : undefined
}
