import { type ComponentProps, useId } from 'react'
import type { Currency } from '../../host-bridge/country'
import { DsDivider } from '../divider/ds-divider'
import { DsIcon } from '../icons/ds-icon'
import type { IconName } from '../icons/icon-names'
import { AmountFormatter } from '../money/amount-formatter'
import { AmountInput } from '../money/amount-input'
import { SkeletonBox } from '../skeleton/skeleton'
import { closeKeyboardOnEnter } from './close-keyboard'
import styles from './ds-amount-field.module.css'
import { HelperText } from './helper-text'

interface DsAmountFieldProps
  extends Pick<ComponentProps<'input'>, 'ref' | 'disabled' | 'autoFocus' | 'onFocus' | 'aria-label'> {
  currency: Currency
  /** The formatted text, such as "$1,234.5". `parseAmount` converts it to a number. */
  value: string
  onChange: (text: string) => void
  /** Called when the user presses Enter. Without this handler, Enter closes the on-screen keyboard. */
  onSubmit?: () => void
  /** Shown before the amount. A field without a label needs an `aria-label`. */
  label?: string
  helperText?: string
  /** Marks the amount as invalid, and shows `helperText` as an error. Ignored while the field is empty. */
  error?: boolean
  skeleton?: boolean
  /** Shows an on-screen keyboard with a decimal separator. */
  decimalKeyboard?: boolean
  align?: 'start' | 'center' | 'end' | 'justify'
  /** "header" is a large, centered amount. "entry" is a large amount below its label. */
  variant?: 'header' | 'entry'
  icon?: IconName
  iconColor?: string
  divider?: boolean
  font?: string
  color?: string
  hintColor?: string
  labelFont?: string
}

export function DsAmountField({
  currency,
  value,
  onChange,
  onSubmit,
  label,
  helperText,
  ...field
}: DsAmountFieldProps) {
  const { error, skeleton, decimalKeyboard, align = 'end', variant, icon = 'edit', iconColor, divider, ...rest } = field
  const { font, color, hintColor, labelFont, ...input } = rest
  const helperId = useId()
  if (skeleton) return <SkeletonBox height={32} className={styles.skeleton} />
  const isInvalid = error && value !== ''
  const placeholder = AmountFormatter(0, currency, { showDecimals: false })

  return (
    <div className={styles.field} data-variant={variant} data-error={isInvalid || undefined}>
      <label className={styles.row}>
        {label && (
          <span className={styles.label} style={{ font: labelFont }}>
            {label}
          </span>
        )}
        <span
          className={styles.amount}
          data-text={value || placeholder}
          style={{ font, color, '--hint': hintColor, '--characters': (value || placeholder).length }}
        >
          <AmountInput
            {...input}
            className={styles.input}
            style={{ textAlign: align }}
            currency={currency}
            inputMode={decimalKeyboard ? 'decimal' : 'numeric'}
            enterKeyHint="done"
            placeholder={placeholder}
            value={value}
            onChange={onChange}
            onKeyDown={event => (onSubmit && event.key === 'Enter' ? onSubmit() : closeKeyboardOnEnter(event))}
            aria-invalid={isInvalid}
            aria-describedby={helperId}
          />
        </span>
        <span className={styles.icon}>
          <DsIcon name={icon} color={iconColor ?? color} />
        </span>
      </label>
      {divider && <DsDivider className={styles.divider} />}
      <HelperText id={helperId} className={styles.helper}>
        {helperText}
      </HelperText>
    </div>
  )
}
