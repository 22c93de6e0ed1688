import { currentPickerTexts } from './picker-texts'

/** Formats a date as "Lun, Ene 1". */
export const mediumDate = (date: Date, { shortWeekdays, shortMonths } = currentPickerTexts) =>
  `${shortWeekdays[date.getDay()]}, ${shortMonths[date.getMonth()]} ${date.getDate()}`

/** Formats a date as "Lunes, Enero 1, 2024". */
export const fullDate = (date: Date, { weekdays, months } = currentPickerTexts) =>
  `${weekdays[date.getDay()]}, ${months[date.getMonth()]} ${date.getDate()}, ${date.getFullYear()}`

/** Formats a date as "Enero 2024". */
export const monthAndYear = (date: Date, { months } = currentPickerTexts) =>
  `${months[date.getMonth()]} ${date.getFullYear()}`
