import { currentPickerTexts } from './picker-texts'

/** "Lun, Ene 1" */
export const mediumDate = (date: Date, { shortWeekdays, shortMonths } = currentPickerTexts) =>
  `${shortWeekdays[date.getDay()]}, ${shortMonths[date.getMonth()]} ${date.getDate()}`

/** "Lunes, Enero 1, 2024" */
export const fullDate = (date: Date, { weekdays, months } = currentPickerTexts) =>
  `${weekdays[date.getDay()]}, ${months[date.getMonth()]} ${date.getDate()}, ${date.getFullYear()}`

/** "Enero 2024" */
export const monthAndYear = (date: Date, { months } = currentPickerTexts) =>
  `${months[date.getMonth()]} ${date.getFullYear()}`

/** Reads "2024-01-31", with or without a time behind it. A day alone is a day here, not midnight in Greenwich. */
export const readDate = (text: string) => new Date(/^\d{4}-\d{2}-\d{2}$/.test(text) ? `${text}T00:00` : text)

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
