import { useState } from 'react'
import { lazyModule, useLazyModule } from '../../code-loading/lazy-module'
import { DsButton } from '../button/ds-button'
import { DsTextField } from '../fields/ds-text-field'
import { DsIconButton } from '../icon-button/ds-icon-button'
import { SheetContainer } from '../sheet/sheet-container'
import { SkeletonBox } from '../skeleton/skeleton'
import styles from './date-picker.module.css'
import { mediumDate } from './date-text'
import { parseTypedDate } from './iso-date'
import { currentPickerTexts as texts } from './picker-texts'

const calendar = lazyModule(() => import('./calendar'))

interface DatePickerProps {
  open: boolean
  /** Called when the user cancels, and after `onPick`. */
  onClose: () => void
  onPick: (date: Date) => void
  /** If it is out of range, the nearest valid date is selected. */
  initialDate: Date
  minDate: Date
  maxDate: Date
}

export const DatePicker = ({ open, onClose, ...form }: DatePickerProps) => (
  <SheetContainer open={open} onClose={onClose} title={texts.title} floating horizontalPadding={16}>
    <DateForm {...form} onClose={onClose} />
  </SheetContainer>
)

function DateForm({ initialDate, minDate, maxDate, onPick, onClose }: Omit<DatePickerProps, 'open'>) {
  const [selected, setSelected] = useState(() =>
    initialDate < minDate ? minDate : initialDate > maxDate ? maxDate : initialDate,
  )
  const [textInput, setTextInput] = useState<{ text: string; invalid: boolean }>()
  const { code: calendarModule, failed, retry } = useLazyModule(calendar)
  // If the calendar can't be loaded, the user can still type a date.
  const input = textInput ?? (failed ? emptyInput : undefined)
  const Calendar = calendarModule?.default

  const date = input ? parseTypedDate(input.text.trim()) : selected

  const confirm = () => {
    if (!date || date < startOfDay(minDate) || date > maxDate)
      return setTextInput({ text: '', ...input, invalid: true })
    onPick(date)
    onClose()
  }

  return (
    <div className={styles.form}>
      <div className={styles.selected}>
        <span aria-live="polite">{mediumDate(date ?? selected)}</span>
        <DsIconButton
          icon={input ? 'calendar' : 'edit'}
          label={input ? texts.ariaLabels.choose : texts.ariaLabels.type}
          onPress={() => {
            setTextInput(input ? undefined : emptyInput)
            if (failed) retry()
          }}
        />
      </div>
      {input ? (
        <DsTextField
          label={`${texts.inputLabel} (mm/dd/yyyy)`}
          inputMode="numeric"
          value={input.text}
          onChange={text => setTextInput({ text, invalid: false })}
          error={input.invalid ? texts.outOfRange : undefined}
        />
      ) : Calendar ? (
        <Calendar selected={selected} minDate={minDate} maxDate={maxDate} onSelect={setSelected} />
      ) : (
        <SkeletonBox height={326} />
      )}
      <div className={styles.actions}>
        <DsButton variant="label" size="medium" fitContent onPress={onClose}>
          {texts.cancel}
        </DsButton>
        <DsButton variant="label" size="medium" fitContent onPress={confirm}>
          {texts.ok}
        </DsButton>
      </div>
    </div>
  )
}

const emptyInput = { text: '', invalid: false }

const startOfDay = (date: Date) => new Date(date.getFullYear(), date.getMonth(), date.getDate())
