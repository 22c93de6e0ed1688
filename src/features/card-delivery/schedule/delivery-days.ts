import { readDay, writeDate } from '../../../design-system/dates/date-digits'
import { SpanishPickerTexts } from '../../../design-system/dates/picker-texts'
import { twoDigits } from '../../../design-system/dates/two-digits'
import { DeliveryDay, type DeliverySlot, type UpdateSlotsParams } from './records'

/** The days on offer. What can come at once stands first, in a day that is made for it if need be. */
export function deliveryDays({ component }: UpdateSlotsParams, today: string): readonly DeliveryDay[] {
  const { now, schedules = [] } = component?.resource ?? {}
  if (!now) return schedules.map(withDate)
  const [earliest, ...later] = schedules
  const [first, others] =
    earliest?.title === 'today' ? [earliest, later] : [new DeliveryDay({ title: today }), schedules]
  return [first.with({ slots: [now.with({ isNow: true }), ...(first.slots ?? [])] }), ...others].map(withDate)
}

/**
 * A day is the one that the store names: it may be another than here. Where only its title says so, today and tomorrow are those of
 * the device when they were offered: who chooses after midnight still gets the day that he reads.
 */
function withDate(day: DeliveryDay) {
  const named = [day, ...(day.slots ?? [])].map(({ date }) => date).find(readDay)
  const ahead = ['today', 'tomorrow'].indexOf(day.title ?? '')
  if (named || ahead < 0) return day.with({ date: named ?? day.date })
  const date = new Date()
  date.setDate(date.getDate() + ahead)
  return day.with({ date: writeDate(date) })
}

/** How a day's tab reads: "05" and "Sábado". */
export function dayTab({ title = '', date }: DeliveryDay): { readonly number: string; readonly name: string } {
  const day = readDay(date)
  if (!day) return { number: '', name: capitalizeFirst(title) }
  return {
    number: twoDigits(day.getDate()),
    name: title === 'today' ? capitalizeFirst(title) : (weekdays[day.getDay()] ?? ''),
  }
}

const capitalizeFirst = (text: string) => text.charAt(0).toUpperCase() + text.slice(1)

/** "9AM - 11AM" */
export const slotLabel = ({ startTime, endTime }: DeliverySlot) =>
  [startTime, endTime]
    .flatMap(time => time ?? [])
    .map(formatSlotTime)
    .join(' - ')

/** "9AM", but "09:30AM": only whole hours are short. */
function formatSlotTime(time: string) {
  const [hours = 0, minutes = 0] = time.split(':').map(Number)
  if (Number.isNaN(hours + minutes)) return time
  const hour = hours % 12 || 12
  const half = hours < 12 ? 'AM' : 'PM'
  return minutes > 0 ? `${twoDigits(hour)}:${twoDigits(minutes)}${half}` : hour + half
}

/** "5 Ene, 09:00 - 11:00" */
export function formatSelectedSlot({ date }: DeliveryDay, { startTime = '', endTime = '' }: DeliverySlot) {
  const day = readDay(date)
  return day ? `${day.getDate()} ${shortMonths[day.getMonth()]}, ${startTime} - ${endTime}` : ''
}

// Spanish for everyone.
const { weekdays, shortMonths } = SpanishPickerTexts
