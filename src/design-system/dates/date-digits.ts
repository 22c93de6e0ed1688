/** Reads "2024-01-31", with or without a time behind it. A day alone is a day here, not midnight in Greenwich. */
export const readDate = (text: string) => new Date(/^\d{4}-\d{2}-\d{2}$/.test(text) ? `${text}T00:00` : text)

/** The same for a text that may be missing, or no date. */
export function readDateIfAny(text = ''): Date | undefined {
  const date = readDate(text)
  return Number.isNaN(date.getTime()) ? undefined : date
}

/** "2024-01-31" */
export const writeDate = (date: Date) =>
  [date.getFullYear(), twoDigits(date.getMonth() + 1), twoDigits(date.getDate())].join('-')

/** "05 Mar", in every language. */
export const englishDay = (date: Date) => `${twoDigits(date.getDate())} ${date.toDateString().slice(4, 7)}`

/** "05" */
export const twoDigits = (number: number) => String(number).padStart(2, '0')

/** Reads a typed month, day and year: "1/31/2024", or without marks, which some keyboards lack. */
export function readTypedDate(text: string): Date | undefined {
  const [, month, day, year] = (
    /^(\d\d?)\D(\d\d?)\D(\d{4})$/.exec(text) ??
    /^(\d\d)(\d\d)(\d{4})$/.exec(text) ??
    []
  ).map(Number)
  if (!month || !day || !year) return undefined
  const date = new Date(year, month - 1, day)
  return date.getMonth() === month - 1 && date.getDate() === day ? date : undefined
}
