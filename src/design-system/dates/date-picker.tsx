import { useState } from 'react'
import { lazyModule, useLazyModule } from '../../code-loading/lazy-module'
import { DsButton } from '../button/ds-button'
import { DsTextField } from '../fields/ds-text-field'
import { DsIconButton } from '../icon-button/ds-icon-button'
import { SheetContainer } from '../sheet/sheet-container'
import { SkeletonBox } from '../skeleton/skeleton'
import { parseTypedDate } from './date-digits'
import styles from './date-picker.module.css'
import { mediumDate } from './date-text'
import { currentPickerTexts as texts } from './picker-texts'

const calendar = lazyModule(() => import('./calendar'))

interface DatePickerProps {
  open: boolean
  /** Cancelled, or done. */
  onClose: () => void
  onPick: (date: Date) => void
  /** The day that is chosen at first. */
  initial: Date
  /** The days that may be picked, both included. */
  first: Date
  last: Date
}

export const DatePicker = ({ open, onClose, ...choice }: DatePickerProps) => (
  <SheetContainer open={open} onClose={onClose} title={texts.title} floating horizontalPadding={16}>
    <DateChoice {...choice} onClose={onClose} />
  </SheetContainer>
)

function DateChoice({ initial, first, last, onPick, onClose }: Omit<DatePickerProps, 'open'>) {
  const [chosen, setChosen] = useState(initial)
  const [given, setTyped] = useState<{ text: string; refused: boolean }>()
  const { code, failed, retry } = useLazyModule(calendar)
  // Without a calendar, the day can still be typed.
  const typed = given ?? (failed ? noText : undefined)
  const Calendar = code?.default

  const date = typed ? parseTypedDate(typed.text) : chosen

  const accept = () => {
    if (!date || date < startOfDay(first) || date > last) return setTyped({ text: '', ...typed, refused: true })
    onPick(date)
    onClose()
  }

  return (
    <div className={styles.choice}>
      <div className={styles.chosen}>
        <span aria-live="polite">{mediumDate(date ?? chosen)}</span>
        <DsIconButton
          icon={typed ? 'calendar' : 'edit'}
          label={typed ? texts.ariaLabels.choose : texts.ariaLabels.type}
          onPress={() => {
            setTyped(typed ? undefined : noText)
            if (failed) retry()
          }}
        />
      </div>
      {typed ? (
        <DsTextField
          label={`${texts.inputLabel} (mm/dd/yyyy)`}
          inputMode="numeric"
          value={typed.text}
          onChange={text => setTyped({ text, refused: false })}
          error={typed.refused ? texts.outOfRange : undefined}
        />
      ) : Calendar ? (
        <Calendar selected={chosen} minDate={first} maxDate={last} onSelect={setChosen} />
      ) : (
        <SkeletonBox height={326} />
      )}
      <div className={styles.actions}>
        <DsButton variant="label" size="medium" fitContent onPress={onClose}>
          {texts.cancel}
        </DsButton>
        <DsButton variant="label" size="medium" fitContent onPress={accept}>
          {texts.ok}
        </DsButton>
      </div>
    </div>
  )
}

const noText = { text: '', refused: false }

const startOfDay = (date: Date) => new Date(date.getFullYear(), date.getMonth(), date.getDate())
