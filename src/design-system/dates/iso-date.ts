import { twoDigits } from './two-digits'

/** Parses "2024-01-31" as a local date. A time after the date is ignored, because its time zone could change the day. */
export function parseIsoDay(text = ''): Date | undefined {
  const [, year, month, day] = /^(\d+)-(\d+)-(\d+)/.exec(text) ?? []
  return day === undefined ? undefined : new Date(Number(year), Number(month) - 1, Number(day))
}

/** Returns the number of calendar days from `now` until a date, such as 1 for tomorrow, and -1 for yesterday. */
export const daysUntil = (date: Date, now: Date) => dayNumber(date) - dayNumber(now)

const dayNumber = (date: Date) => Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / 86_400_000

/** Formats a date as "2024-01-31". */
export const formatIsoDay = (date: Date) =>
  [date.getFullYear(), twoDigits(date.getMonth() + 1), twoDigits(date.getDate())].join('-')

/** Formats "2024-01-31" as "31/01/24", and returns other texts unchanged. */
export function formatShortDay(text: string): string {
  const day = parseIsoDay(text)
  if (!day) return text
  return [day.getDate(), day.getMonth() + 1, day.getFullYear() % 100].map(twoDigits).join('/')
}

/** Formats a date as "05 Mar", always in English. */
export const formatEnglishDay = (date: Date) => `${twoDigits(date.getDate())} ${date.toDateString().slice(4, 7)}`

/** Parses a date that the user has typed: "1/31/2024", or "01312024", because some numeric keyboards have no slash. */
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
