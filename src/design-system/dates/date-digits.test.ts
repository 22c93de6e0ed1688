import { expect, test } from 'vitest'
import { readDate, readTypedDate } from './date-digits'

test('a day without a time is that day west of Greenwich too', () => {
  const zone = process.env.TZ
  process.env.TZ = 'America/Mexico_City'
  expect(readDate('2024-03-01').getDate()).toBe(1)
  process.env.TZ = zone
})

test.each([
  ['1/31/2027', new Date(2027, 0, 31)],
  ['01312027', new Date(2027, 0, 31)],
  ['2/30/2027', undefined],
  ['13/1/2027', undefined],
  ['1/31/27', undefined],
])('the typed date %s is read as %s', (text, date) => {
  expect(readTypedDate(text)).toEqual(date)
})
