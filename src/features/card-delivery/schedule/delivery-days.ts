import { formatIsoDay, parseIsoDay } from '../../../design-system/dates/iso-date'
import { SpanishPickerTexts } from '../../../design-system/dates/picker-texts'
import { twoDigits } from '../../../design-system/dates/two-digits'
import { DeliveryDay, type DeliverySlot, type UpdateSlotsParams } from './records'

/** Returns the days with their delivery slots. If possible, the first slot is an immediate delivery. */
export function deliveryDays({ component }: UpdateSlotsParams, today: string): readonly DeliveryDay[] {
  const { now, schedules = [] } = component?.resource ?? {}
  if (!now) return schedules.map(withDate)
  const [earliest, ...later] = schedules
  const [first, others] =
    earliest?.title === 'today' ? [earliest, later] : [new DeliveryDay({ title: today }), schedules]
  return [first.with({ slots: [now.with({ isNow: true }), ...(first.slots ?? [])] }), ...others].map(withDate)
}

/** Adds the date to a day such as "tomorrow". The phone's date is only a fallback, because the phone may be in another time zone. */
function withDate(day: DeliveryDay) {
  const dateFromHost = [day, ...(day.slots ?? [])].map(({ date }) => date).find(parseIsoDay)
  const daysFromToday = ['today', 'tomorrow'].indexOf(day.title ?? '')
  if (dateFromHost || daysFromToday < 0) return day.with({ date: dateFromHost ?? day.date })
  const date = new Date()
  date.setDate(date.getDate() + daysFromToday)
  return day.with({ date: formatIsoDay(date) })
}

/** Returns the two texts on the tab of a day, such as "05" and "Sábado". */
export function dayTab({ title = '', date }: DeliveryDay): { readonly number: string; readonly name: string } {
  const day = parseIsoDay(date)
  if (!day) return { number: '', name: capitalizeFirst(title) }
  return {
    number: twoDigits(day.getDate()),
    name: title === 'today' ? capitalizeFirst(title) : (weekdays[day.getDay()] ?? ''),
  }
}

const capitalizeFirst = (text: string) => text.charAt(0).toUpperCase() + text.slice(1)

/** Formats a slot for the list, such as "9AM - 11AM". */
export const slotLabel = ({ startTime, endTime }: DeliverySlot) =>
  [startTime, endTime]
    .flatMap(time => time ?? [])
    .map(formatSlotTime)
    .join(' - ')

/** Returns "9AM" for "09:00", and "09:30AM" for "09:30". */
function formatSlotTime(time: string) {
  const [hours = 0, minutes = 0] = time.split(':').map(Number)
  if (Number.isNaN(hours + minutes)) return time
  const hour = hours % 12 || 12
  const period = hours < 12 ? 'AM' : 'PM'
  return minutes > 0 ? `${twoDigits(hour)}:${twoDigits(minutes)}${period}` : hour + period
}

/** Formats the selected slot for the delivery form, such as "5 Ene, 09:00 - 11:00". */
export function formatSelectedSlot({ date }: DeliveryDay, { startTime = '', endTime = '' }: DeliverySlot) {
  const day = parseIsoDay(date)
  return day ? `${day.getDate()} ${shortMonths[day.getMonth()]}, ${startTime} - ${endTime}` : ''
}

// Weekdays and months are in Spanish for all users.
const { weekdays, shortMonths } = SpanishPickerTexts
