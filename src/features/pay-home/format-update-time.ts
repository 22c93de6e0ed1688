import { twoDigits } from '../../design-system/dates/two-digits'

/** Formats a timestamp like "05/03/2025 - 09:07 am", in the device's time zone. */
export function formatUpdateTime(timestamp: number) {
  const date = new Date(timestamp)
  const hour = date.getHours()
  const day = [date.getDate(), date.getMonth() + 1, date.getFullYear()].map(twoDigits).join('/')
  return `${day} - ${twoDigits(hour % 12 || 12)}:${twoDigits(date.getMinutes())} ${hour < 12 ? 'am' : 'pm'}`
}
