/** "05/03/2025 - 09:07 am" */
export function updateTime(time: number) {
  const date = new Date(time)
  const hour = date.getHours()
  const [day, month, hourOfHalf, minute] = [
    date.getDate(),
    date.getMonth() + 1,
    hour % 12 || 12,
    date.getMinutes(),
  ].map(part => String(part).padStart(2, '0'))
  return `${day}/${month}/${date.getFullYear()} - ${hourOfHalf}:${minute} ${hour < 12 ? 'am' : 'pm'}`
}
