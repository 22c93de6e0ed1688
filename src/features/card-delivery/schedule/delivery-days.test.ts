import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { dayTab, deliveryDays, formatSelectedSlot, slotLabel } from './delivery-days'
import { DeliveryDay, DeliverySlot, UpdateSlotsParams } from './records'

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2026, 11, 31, 23, 30) })
})
afterEach(() => {
  vi.useRealTimers()
})

const now = { start_time: '12:00', end_time: '13:00' }
const today = { title: 'today', date: '2026-12-31', slots: [{ start_time: '15:00', end_time: '16:00' }] }
const saturday = { title: 'sat', date: '2027-01-02' }

test.each([
  ['nothing', { now: null, schedules: null }, []],
  ['days alone', { schedules: [saturday] }, ['02 Sábado: ']],
  ['at once, on a day of its own', { now }, ['31 Today: now']],
  [
    'at once, before the hours of today',
    { now, schedules: [today, saturday] },
    ['31 Today: now, 3PM - 4PM', '02 Sábado: '],
  ],
  ['at once, before later days', { now, schedules: [saturday] }, ['31 Today: now', '02 Sábado: ']],
])('offers %s', (_, resource, expected) => {
  const days = deliveryDays(UpdateSlotsParams.parse({ component: { resource } }), 'today')
  const written = days.map(day => {
    const { number, name } = dayTab(day)
    return `${number} ${name}: ${(day.slots ?? []).map(slot => (slot.isNow ? 'now' : slotLabel(slot))).join(', ')}`
  })
  expect(written).toEqual(expected)
})

test('Where it is tomorrow already, today is the day that is offered, and the day that is ordered', () => {
  const resource = {
    now: { ...now, date: '2027-01-01' },
    schedules: [{ title: 'tomorrow', date: '2027-01-02T00:00:00Z' }],
  }
  const days = deliveryDays(UpdateSlotsParams.parse({ component: { resource } }), 'today')
  expect(days.map(day => [dayTab(day).number, day.date])).toEqual([
    ['01', '2027-01-01'],
    ['02', '2027-01-02T00:00:00Z'],
  ])
})

test('Without a date, tomorrow is the device’s own, and stays that day after midnight', () => {
  const schedules = [{ title: 'tomorrow' }]
  const [day = new DeliveryDay({})] = deliveryDays(
    UpdateSlotsParams.parse({ component: { resource: { schedules } } }),
    '',
  )
  vi.setSystemTime(new Date(2027, 0, 1, 0, 10))
  expect([dayTab(day), day.date]).toEqual([{ number: '01', name: 'Viernes' }, '2027-01-01'])
})

test.each([
  ['09:00', '11:00', '9AM - 11AM'],
  ['09:30', '11:00', '09:30AM - 11AM'],
  ['14:30', '16:00', '02:30PM - 4PM'],
  ['00:00', '12:00', '12AM - 12PM'],
])('writes %s to %s as "%s"', (startTime, endTime, label) => {
  expect(slotLabel(new DeliverySlot({ startTime, endTime }))).toBe(label)
})

test('What was chosen is written with its own day, wherever the device stands', () => {
  const slot = new DeliverySlot({ startTime: '09:00', endTime: '11:00' })
  expect(formatSelectedSlot(new DeliveryDay({ date: '2027-01-05' }), slot)).toBe('5 Ene, 09:00 - 11:00')
})
