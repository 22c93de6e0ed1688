import type { Ref } from 'react'
import type { Currency } from '../../host-bridge/country'
import { DsAmountField } from '../fields/ds-amount-field'
import { DsSlider, type DsSliderProps } from '../slider/ds-slider'
import styles from './amount-chooser.module.css'

interface AmountChooserProps {
  /** What is chosen. It names field and slider, and isn't shown. */
  label: string
  currency: Currency
  /** The amount as it stands in the field. Its owner keeps it, and writes the slider's amounts into it. */
  text: string
  onType: (text: string) => void
  onSubmit?: () => void
  /** Why the amount in the field can't be taken. */
  error?: string
  /** An amount, or a place in a list of amounts: its owner says. */
  slider: Pick<DsSliderProps, 'value' | 'min' | 'max' | 'step' | 'error' | 'onChange' | 'onChangeEnd' | 'undo'>
  minimum: AmountBound
  maximum: AmountBound
  disabled?: boolean
  skeleton?: boolean
  /** The field, for who takes the keyboard away. */
  ref?: Ref<HTMLInputElement>
}

interface AmountBound {
  text: string
  error?: boolean
}

/** An amount that is typed or slid between two bounds. What counts as right is up to its owner. */
export function AmountChooser({ label, currency, text, slider, minimum, maximum, ...rest }: AmountChooserProps) {
  const { onType, onSubmit, error, disabled, skeleton, ref } = rest

  return (
    <div className={styles.chooser}>
      <div className={styles.field}>
        <DsAmountField
          ref={ref}
          variant="header"
          decimals={currency.maxFractionDigits > 0}
          aria-label={label}
          currency={currency}
          value={text}
          onChange={onType}
          onSubmit={onSubmit}
          error={error !== undefined}
          helper={error}
          disabled={disabled}
          skeleton={skeleton}
        />
      </div>
      <DsSlider {...slider} label={label} valueText={text} disabled={disabled} skeleton={skeleton} />
      <div className={styles.bounds}>
        {!skeleton && <Bound {...minimum} />}
        {!skeleton && <Bound {...maximum} />}
      </div>
    </div>
  )
}

const Bound = ({ text, error }: AmountBound) => <span data-error={error || undefined}>{text}</span>
