export const homeAddress = 'Calle 12, 34'

/** When a card can be delivered: as soon as possible, today, tomorrow and the day after. */
export const deliverySlots = () => ({
  now: { id: 'now', start_time: '09:00', end_time: '10:00', eta: 60, eta_label: '60 min' },
  schedules: ['today', 'tomorrow', 'later'].map((title, day) => ({
    title,
    date: dateIn(day),
    slots: ['10:00', '12:30', '15:00', '17:30'].map((start, index, all) => ({
      id: `${day}-${index}`,
      start_time: start,
      end_time: all[index + 1] ?? '20:00',
      date: dateIn(day),
    })),
  })),
})

/** The local date, as "2026-01-31". */
function dateIn(days: number) {
  const date = new Date()
  date.setDate(date.getDate() + days)
  return date.toLocaleDateString('sv')
}
