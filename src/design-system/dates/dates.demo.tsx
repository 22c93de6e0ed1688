import { useState } from 'react'
import { DsTextField } from '../fields/ds-text-field'
import { DatePicker } from './date-picker'
import { fullDate } from './date-text'

const today = new Date()
const inTenYears = new Date(today.getFullYear() + 10, today.getMonth(), today.getDate())

export function Picker() {
  const [date, setDate] = useState<Date>()
  const [open, setOpen] = useState(false)
  return (
    <>
      <DsTextField
        label="Fecha límite"
        value={date ? fullDate(date) : ''}
        icon="calendar"
        onPress={() => setOpen(true)}
      />
      <DatePicker
        open={open}
        onClose={() => setOpen(false)}
        onPick={setDate}
        initialDate={date ?? today}
        minDate={today}
        maxDate={inTenYears}
      />
    </>
  )
}
