import { DayPicker } from 'react-day-picker'
import styles from './calendar.module.css'
import { fullDate, monthAndYear } from './date-text'
import { currentPickerTexts as texts } from './picker-texts'

interface CalendarProps {
  selected: Date
  minDate: Date
  maxDate: Date
  onSelect: (date: Date) => void
}

/** The calendar of a `DatePicker`. It is imported on demand, because react-day-picker is large. */
export default function Calendar({ selected, minDate, maxDate, onSelect }: CalendarProps) {
  return (
    <DayPicker
      mode="single"
      required
      fixedWeeks
      className={styles.calendar}
      navLayout="around"
      captionLayout="dropdown"
      weekStartsOn={0}
      selected={selected}
      onSelect={onSelect}
      defaultMonth={selected}
      startMonth={minDate}
      endMonth={maxDate}
      disabled={{ before: minDate, after: maxDate }}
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
  labelPrevious: () => texts.ariaLabels.previousMonth,
  labelNext: () => texts.ariaLabels.nextMonth,
  labelMonthDropdown: () => texts.ariaLabels.month,
  labelYearDropdown: () => texts.ariaLabels.year,
}
