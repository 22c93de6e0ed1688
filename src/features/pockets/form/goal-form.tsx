import { useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DatePicker } from '../../../design-system/dates/date-picker'
import { formatIsoDay, formatShortDay, parseIsoDay } from '../../../design-system/dates/iso-date'
import { DsAmountField } from '../../../design-system/fields/ds-amount-field'
import { DsIcon } from '../../../design-system/icons/ds-icon'
import { AmountFormatter } from '../../../design-system/money/amount-formatter'
import { parseAmount } from '../../../design-system/money/parse-amount'
import { useCountry } from '../../../screen-kit/navigation/use-page'
import { GoalPocketsModuleCopies } from '../copies'
import { type Goal, goalAmountError } from './goal'
import styles from './goal-form.module.css'

interface Props {
  goal: Goal
  onChange: (change: Partial<Goal>) => void
  dateRequired?: boolean
}

export function GoalForm({ goal: { amount, date }, onChange, dateRequired = false }: Props) {
  const copy = useCopy(GoalPocketsModuleCopies)
  const { currency } = useCountry()
  const [text, setText] = useState(() => (amount === 0 ? '' : AmountFormatter(amount, currency)))
  const [isPickerOpen, setPickerOpen] = useState(false)
  const amountError = goalAmountError(amount)

  const changeAmount = (text: string) => {
    setText(text)
    onChange({ amount: parseAmount(text, currency) })
  }
  const today = new Date()

  return (
    <div className={styles.form}>
      <h2>{copy.amount}</h2>
      <DsAmountField
        variant="header"
        decimalKeyboard
        aria-label={copy.amount}
        currency={currency}
        value={text}
        onChange={changeAmount}
        iconColor="var(--fixedBrand)"
        error={amountError !== undefined}
        helperText={amountError && copy[amountError]}
      />

      <h2>
        {copy.dateGoal} {!dateRequired && <small>{copy.optional}</small>}
      </h2>
      <button
        type="button"
        className={styles.date}
        data-selected={date !== '' || undefined}
        onClick={() => setPickerOpen(true)}
      >
        {date === '' ? copy.setDate : formatShortDay(date)}
        <DsIcon name="calendar" size={24} />
      </button>
      <DatePicker
        open={isPickerOpen}
        onClose={() => setPickerOpen(false)}
        onPick={date => onChange({ date: formatIsoDay(date) })}
        initialDate={parseIsoDay(date) ?? today}
        minDate={today}
        maxDate={new Date(today.getFullYear(), today.getMonth(), today.getDate() + 3650)}
      />
    </div>
  )
}
