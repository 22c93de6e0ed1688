import { type ComponentProps, useId } from 'react'
import type { Currency } from '../../host-bridge/country'
import { DsIcon } from '../icons/ds-icon'
import type { IconName } from '../icons/icon-names'
import { AmountInput } from '../money/amount-input'
import { type Press, usePress } from '../press/use-press'
import { SkeletonBox } from '../skeleton/skeleton'
import { blurOnEnter } from './blur-on-enter'
import { ClearButton } from './clear-button'
import styles from './ds-text-field.module.css'
import { FormattedInput } from './formatted-input'
import { HelperText } from './helper-text'

interface DsTextFieldProps extends Pick<ComponentProps<'input'>, 'inputMode' | 'maxLength' | 'autoComplete' | 'ref'> {
  label: string
  /** The field's owner keeps the text, so it outlives a field that is scrolled away. */
  value: string
  /** Without it the text can neither be typed nor cleared. */
  onChange?: (text: string) => void
  /** Makes the field a button, such as one that opens a date picker. */
  onPress?: Press
  /** Keeps the typed text written as money. */
  currency?: Currency
  /** The keyboard neither completes nor corrects what is typed, such as a number from a bill. */
  verbatim?: boolean
  /** What stays of a typed text. */
  clean?: (text: string) => string
  error?: string
  disabled?: boolean
  skeleton?: boolean
  /** Gives way to a button that clears the field, while there is text to clear. */
  icon?: IconName
  align?: 'start' | 'center' | 'end' | 'justify'
  font?: string
  color?: string
  /** Of the label above the text. */
  labelColor?: string
}

export function DsTextField({ label, value, onChange, onPress, currency, clean, error, ...field }: DsTextFieldProps) {
  const { disabled, skeleton, icon = 'edit', verbatim, align, font, color, labelColor, ...input } = field
  const id = useId()
  const errorId = `${id}-error`
  const press = usePress(onPress)
  if (skeleton) return <SkeletonBox height={32} className={styles.skeleton} />

  const control = {
    ...(verbatim && { autoComplete: 'off', autoCapitalize: 'none', autoCorrect: 'off', spellCheck: false }),
    ...input,
    id,
    className: styles.text,
    style: { font, color, textAlign: align },
    value,
    disabled,
    readOnly: !onChange,
    enterKeyHint: 'done',
    onKeyDown: blurOnEnter,
    'aria-invalid': Boolean(error),
    'aria-describedby': errorId,
  } as const
  const name = (
    <span className={styles.label} style={{ '--floating': labelColor }}>
      {label}
    </span>
  )

  return (
    <div className={styles.field}>
      <div className={styles.box} data-filled={value !== '' || undefined} data-invalid={error ? true : undefined}>
        {onPress ? (
          <button type="button" className={styles.control} disabled={disabled} onClick={press}>
            {name}
            <span className={styles.text} style={control.style}>
              {value}
            </span>
          </button>
        ) : (
          <label className={styles.control} htmlFor={id}>
            {name}
            {currency ? (
              <AmountInput {...control} currency={currency} onChange={text => onChange?.(text)} />
            ) : clean ? (
              <FormattedInput
                {...control}
                autoCapitalize="none"
                format={({ text, caret }) => ({ text: clean(text), caret: clean(text.slice(0, caret)).length })}
                onChange={text => onChange?.(text)}
              />
            ) : disabled ? (
              // Nobody can scroll through it, so it shows all of its lines.
              <span className={styles.lines} data-text={value}>
                <textarea
                  id={id}
                  className={styles.text}
                  style={control.style}
                  rows={1}
                  value={value}
                  disabled
                  readOnly
                />
              </span>
            ) : (
              <input {...control} onChange={event => onChange?.(event.target.value)} />
            )}
          </label>
        )}
        {!disabled && (value && onChange ? <ClearButton onPress={() => onChange('')} /> : <DsIcon name={icon} />)}
      </div>
      <HelperText id={errorId} className={styles.error}>
        {error}
      </HelperText>
    </div>
  )
}
