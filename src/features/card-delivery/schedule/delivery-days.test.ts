import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { dayTab, deliveryDays, formatSelectedSlot, slotLabel } from './delivery-days'
import { DeliveryDay, DeliverySlot, UpdateSlotsParams } from './records'

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2026, 11, 31, 23, 30) })
})
afterEach(() => {
  vi.useRealTimers()
})

const earliestSlot = { start_time: '12:00', end_time: '13:00' }
const today = { title: 'today', date: '2026-12-31', slots: [{ start_time: '15:00', end_time: '16:00' }] }
const saturday = { title: 'sat', date: '2027-01-02' }

test.each([
  ['no days if the host has none', { now: null, schedules: null }, []],
  ['days without slots', { schedules: [saturday] }, ['02 Sábado: ']],
  ['an immediate delivery today', { now: earliestSlot }, ['31 Today: now']],
  [
    'an immediate delivery before the other slots of today',
    { now: earliestSlot, schedules: [today, saturday] },
    ['31 Today: now, 3PM - 4PM', '02 Sábado: '],
  ],
  [
    'an immediate delivery before later days',
    { now: earliestSlot, schedules: [saturday] },
    ['31 Today: now', '02 Sábado: '],
  ],
])('offers %s', (_, resource, expected) => {
  const days = deliveryDays(UpdateSlotsParams.parse({ component: { resource } }), 'today')
  const formatted = days.map(day => {
    const { number, name } = dayTab(day)
    return `${number} ${name}: ${(day.slots ?? []).map(slot => (slot.isNow ? 'now' : slotLabel(slot))).join(', ')}`
  })
  expect(formatted).toEqual(expected)
})

test('uses the date of the host for today, which may differ in another time zone', () => {
  const resource = {
    now: { ...earliestSlot, date: '2027-01-01' },
    schedules: [{ title: 'tomorrow', date: '2027-01-02T00:00:00Z' }],
  }
  const days = deliveryDays(UpdateSlotsParams.parse({ component: { resource } }), 'today')
  expect(days.map(day => [dayTab(day).number, day.date])).toEqual([
    ['01', '2027-01-01'],
    ['02', '2027-01-02T00:00:00Z'],
  ])
})

test('calculates a missing date from the device’s clock, and keeps the date after midnight', () => {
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
])('formats a slot from %s to %s as "%s"', (startTime, endTime, label) => {
  expect(slotLabel(new DeliverySlot({ startTime, endTime }))).toBe(label)
})

test('formats the selected slot with its date in any time zone', () => {
  const slot = new DeliverySlot({ startTime: '09:00', endTime: '11:00' })
  expect(formatSelectedSlot(new DeliveryDay({ date: '2027-01-05' }), slot)).toBe('5 Ene, 09:00 - 11:00')
})
