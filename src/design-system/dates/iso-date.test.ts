import { expect, onTestFinished, test, vi } from 'vitest'
import { formatIsoDay, formatShortDay, parseIsoDay, parseTypedDate } from './iso-date'

test.each(['America/Mexico_City', 'America/Sao_Paulo', 'Asia/Tokyo'])(
  'parses the same day in the time zone %s',
  zone => {
    vi.stubEnv('TZ', zone)
    onTestFinished(() => void vi.unstubAllEnvs())
    const texts = ['2027-05-31', '2027-05-31T00:00:00Z', '2027-05-31T23:59:59.999-03:00', '2027-05-31 18:00', 'soon']
    const days = texts.map(parseIsoDay).map(day => day && formatIsoDay(day))
    expect(days).toEqual([...Array(4).fill('2027-05-31'), undefined])
  },
)

test('pads days and months with zeros', () => {
  const day = formatIsoDay(new Date(2027, 2, 5))
  expect([day, formatShortDay(day)]).toEqual(['2027-03-05', '05/03/27'])
})

test.each([
  ['1/31/2027', new Date(2027, 0, 31)],
  ['01312027', new Date(2027, 0, 31)],
  ['2/30/2027', undefined],
  ['13/1/2027', undefined],
  ['1/31/27', undefined],
])('parses the typed date %s as %s', (text, date) => {
  expect(parseTypedDate(text)).toEqual(date)
})
