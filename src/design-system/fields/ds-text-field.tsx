import { type ComponentProps, type MouseEvent, useId } from 'react'
import type { Currency } from '../../host-bridge/country'
import { DsIcon } from '../icons/ds-icon'
import type { IconName } from '../icons/icon-names'
import { AmountInput } from '../money/amount-input'
import { type PressHandler, usePress } from '../press/use-press'
import { SkeletonBox } from '../skeleton/skeleton'
import { ClearButton } from './clear-button'
import { closeKeyboardOnEnter } from './close-keyboard'
import styles from './ds-text-field.module.css'
import { type Edit, FormattedInput } from './formatted-input'
import { HelperText } from './helper-text'

interface DsTextFieldProps extends Pick<ComponentProps<'input'>, 'inputMode' | 'autoComplete' | 'ref'> {
  label: string
  value: string
  /** A field without this handler is read-only. `isPasted` is only known for codes. */
  onChange?: (text: string, isPasted?: boolean) => void
  /** Makes the field a button, for example to open a date picker. */
  onPress?: PressHandler
  /** Formats the text as an amount in this currency while the user types. */
  currency?: Currency
  /**
   * For numbers and codes, such as the reference number of a bill. Turns off autocorrect, and removes spaces. If `inputMode` is "numeric",
   * removes everything except digits.
   */
  code?: boolean | CodeRules
  error?: string
  disabled?: boolean
  skeleton?: boolean
  /** Removes the margins at both sides, for example in a sheet, which has its own. */
  fullWidth?: boolean
  /** Shown at the end of the field. While the field contains text, a clear button replaces the icon. */
  icon?: IconName
  align?: 'start' | 'center' | 'end' | 'justify'
  font?: string
  color?: string
  labelColor?: string
}

interface CodeRules {
  /** Removes other invalid characters. */
  clean?: (text: string) => string
  /** Cuts off a longer code. Only for codes that the user makes up, because the backend would accept a part of an account number. */
  maxLength?: number
}

export function DsTextField({ label, value, onChange, onPress, currency, error, ...field }: DsTextFieldProps) {
  const { code, disabled, skeleton, fullWidth, icon = 'edit', align, font, color, labelColor, ...input } = field
  const id = useId()
  const errorId = `${id}-error`
  const press = usePress(onPress)
  if (skeleton) return <SkeletonBox height={32} className={styles.skeleton} />

  const inputProps = {
    ...(code && { autoComplete: 'off', autoCapitalize: 'none', autoCorrect: 'off', spellCheck: false }),
    ...input,
    id,
    className: styles.text,
    style: { font, color, textAlign: align },
    value,
    disabled,
    readOnly: !onChange,
    enterKeyHint: 'done',
    onKeyDown: closeKeyboardOnEnter,
    'aria-invalid': Boolean(error),
    'aria-describedby': errorId,
  } as const
  const labelElement = (
    <span className={styles.label} style={{ '--floating': labelColor }}>
      {label}
    </span>
  )

  return (
    <div className={fullWidth ? undefined : styles.field}>
      {/* biome-ignore lint/a11y/noStaticElementInteractions: the handler only prevents a loss of focus */}
      <div
        className={styles.box}
        data-filled={value !== '' || undefined}
        data-invalid={error ? true : undefined}
        onMouseDown={keepFocus}
      >
        {onPress ? (
          <button type="button" className={styles.control} disabled={disabled} onClick={press}>
            {labelElement}
            <span className={styles.text} style={inputProps.style}>
              {value}
            </span>
          </button>
        ) : (
          <label className={styles.control} htmlFor={id}>
            {labelElement}
            {currency ? (
              <AmountInput {...inputProps} currency={currency} onChange={text => onChange?.(text)} />
            ) : disabled ? (
              // The user can't scroll in a disabled field, so it shows all lines of the text.
              <span className={styles.lines} data-text={value}>
                <textarea
                  id={id}
                  className={styles.text}
                  style={inputProps.style}
                  rows={1}
                  value={value}
                  disabled
                  readOnly
                />
              </span>
            ) : code ? (
              <FormattedInput
                {...inputProps}
                format={edit => formatCode(edit, code === true ? {} : code, input.inputMode)}
                onChange={(text, isPasted) => onChange?.(text, isPasted)}
              />
            ) : (
              <input {...inputProps} onChange={event => onChange?.(event.target.value)} />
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

function formatCode(
  { text, caret }: Edit,
  { clean = text => text, maxLength = Number.POSITIVE_INFINITY }: CodeRules,
  inputMode: DsTextFieldProps['inputMode'],
) {
  // \p{Cf} are the invisible characters around numbers in chats.
  const invalid = inputMode === 'numeric' ? /\D/g : /[\s\p{Cf}]/gu
  const [before = '', after = ''] = [text.slice(0, caret), text.slice(caret)].map(part =>
    clean(part).replace(invalid, ''),
  )
  const start = before.slice(0, maxLength - after.length)
  return { text: start + after, caret: start.length }
}

/** Keeps the on-screen keyboard open if the user taps beside the text, for example after a double tap on the clear button. */
function keepFocus(event: MouseEvent<HTMLElement>) {
  const isBesideText = event.target instanceof Element && !event.target.closest('label, button')
  if (isBesideText && event.currentTarget.contains(document.activeElement)) event.preventDefault()
}
