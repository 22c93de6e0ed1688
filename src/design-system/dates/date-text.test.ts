import { expect, test } from 'vitest'
import { fullDate, mediumDate, monthAndYear } from './date-text'
import { pickerTexts } from './picker-texts'

test.each([
  ['es', '2024-01-01', 'Lun, Ene 1', 'Lunes, Enero 1, 2024', 'Enero 2024'],
  ['pt', '2024-01-01', 'Seg, Jan 1', 'Segunda-feira, Janeiro 1, 2024', 'Janeiro 2024'],
  ['en', '2024-01-01', 'Mon, Jan 1', 'Monday, January 1, 2024', 'January 2024'],
  ['pt', '2025-08-31', 'Dom, Ago 31', 'Domingo, Agosto 31, 2025', 'Agosto 2025'],
  ['es', '2025-12-06', 'Sáb, Dic 6', 'Sábado, Diciembre 6, 2025', 'Diciembre 2025'],
] as const)('in the language %s, formats %s as "%s"', (language, text, ...written) => {
  const date = new Date(`${text}T23:30`)
  const texts = pickerTexts[language]
  expect([mediumDate(date, texts), fullDate(date, texts), monthAndYear(date, texts)]).toEqual(written)
})
