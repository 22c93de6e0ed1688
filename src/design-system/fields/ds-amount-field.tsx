import { type ComponentProps, useId } from 'react'
import type { Currency } from '../../host-bridge/country'
import { DsDivider } from '../divider/ds-divider'
import { DsIcon } from '../icons/ds-icon'
import type { IconName } from '../icons/icon-names'
import { AmountFormatter } from '../money/amount-formatter'
import { AmountInput } from '../money/amount-input'
import { SkeletonBox } from '../skeleton/skeleton'
import { blurOnEnter } from './blur-on-enter'
import styles from './ds-amount-field.module.css'
import { HelperText } from './helper-text'

interface DsAmountFieldProps
  extends Pick<ComponentProps<'input'>, 'ref' | 'disabled' | 'autoFocus' | 'onFocus' | 'onBlur' | 'aria-label'> {
  currency: Currency
  /** The text as it stands in the field, "$1,234.5"; `parseAmount` reads it. Its owner keeps it. */
  value: string
  onChange: (text: string) => void
  /** Enter, or the keyboard's own button, which otherwise puts the keyboard away. */
  onSubmit?: () => void
  /** Before the amount. A field without it needs an `aria-label`. */
  label?: string
  /** Under the field. */
  helper?: string
  /** The amount can't be taken, and the helper says why. To who has typed none yet it is a mere hint. */
  error?: boolean
  skeleton?: boolean
  /** Whether the keyboard offers a decimal mark. */
  decimals?: boolean
  align?: 'start' | 'center' | 'end' | 'justify'
  /** Large: in the middle of a page's head, which is `AmountHeaderField`, or under its label where a page asks for it. */
  variant?: 'header' | 'entry'
  icon?: IconName
  iconColor?: string
  divider?: boolean
  font?: string
  color?: string
  hintColor?: string
  labelFont?: string
}

export function DsAmountField({ currency, value, onChange, onSubmit, label, helper, ...field }: DsAmountFieldProps) {
  const { error, skeleton, decimals, align = 'end', variant, icon = 'edit', iconColor, divider, ...rest } = field
  const { font, color, hintColor, labelFont, ...input } = rest
  const helperId = useId()
  if (skeleton) return <SkeletonBox height={32} className={styles.skeleton} />
  const isWrong = error && value !== ''
  const hint = AmountFormatter(0, currency, { showDecimals: false })

  return (
    <div className={styles.field} data-variant={variant} data-error={isWrong || undefined}>
      <label className={styles.row}>
        {label && (
          <span className={styles.label} style={{ font: labelFont }}>
            {label}
          </span>
        )}
        <span
          className={styles.amount}
          data-text={value || hint}
          style={{ font, color, '--hint': hintColor, '--characters': (value || hint).length }}
        >
          <AmountInput
            {...input}
            className={styles.input}
            style={{ textAlign: align }}
            currency={currency}
            inputMode={decimals ? 'decimal' : 'numeric'}
            enterKeyHint="done"
            placeholder={hint}
            value={value}
            onChange={onChange}
            onKeyDown={event => (onSubmit && event.key === 'Enter' ? onSubmit() : blurOnEnter(event))}
            aria-invalid={isWrong}
            aria-describedby={helperId}
          />
        </span>
        <span className={styles.icon}>
          <DsIcon name={icon} color={iconColor ?? color} />
        </span>
      </label>
      {divider && <DsDivider className={styles.divider} />}
      <HelperText id={helperId} className={styles.helper}>
        {helper}
      </HelperText>
    </div>
  )
}
