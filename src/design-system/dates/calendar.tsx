import { DayPicker } from 'react-day-picker'
import styles from './calendar.module.css'
import { fullDate, monthAndYear } from './date-text'
import { currentPickerTexts as texts } from './picker-texts'

interface CalendarProps {
  chosen: Date
  first: Date
  last: Date
  onChoose: (date: Date) => void
}

/** Loaded on demand, with its library. */
export default function Calendar({ chosen, first, last, onChoose }: CalendarProps) {
  return (
    <DayPicker
      mode="single"
      required
      fixedWeeks
      className={styles.calendar}
      navLayout="around"
      captionLayout="dropdown"
      weekStartsOn={0}
      selected={chosen}
      onSelect={onChoose}
      defaultMonth={chosen}
      startMonth={first}
      endMonth={last}
      disabled={{ before: first, after: last }}
      formatters={formatters}
      labels={labels}
    />
  )
}

const formatters = {
  formatCaption: (month: Date) => monthAndYear(month),
  formatMonthDropdown: (month: Date) => texts.months[month.getMonth()] ?? '',
  formatWeekdayName: (day: Date) => texts.narrowWeekdays[day.getDay()] ?? '',
}

const labels = {
  labelGrid: (month: Date) => monthAndYear(month),
  labelWeekday: (day: Date) => texts.weekdays[day.getDay()] ?? '',
  labelDayButton: (day: Date) => fullDate(day),
  labelPrevious: () => texts.spoken.previousMonth,
  labelNext: () => texts.spoken.nextMonth,
  labelMonthDropdown: () => texts.spoken.month,
  labelYearDropdown: () => texts.spoken.year,
}
