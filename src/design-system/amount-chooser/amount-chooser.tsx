import type { Currency } from '../../host-bridge/country'
import { DsAmountField } from '../fields/ds-amount-field'
import { DsSlider, type DsSliderProps } from '../slider/ds-slider'
import styles from './amount-chooser.module.css'

interface AmountChooserProps {
  /** Accessible name of the text field and the slider. */
  label: string
  currency: Currency
  text: string
  onTextChange: (text: string) => void
  onSubmit?: () => void
  error?: string
  /** The slider's `value` can be an amount, or an index in a list of amounts. */
  slider: Omit<DsSliderProps, 'label' | 'valueText' | 'skeleton'>
  minimum: AmountBound
  maximum: AmountBound
  skeleton?: boolean
}

interface AmountBound {
  text: string
  error?: boolean
}

/** A text field and a slider for the same amount. */
export function AmountChooser({ label, currency, text, slider, minimum, maximum, ...rest }: AmountChooserProps) {
  const { onTextChange, onSubmit, error, skeleton } = rest

  return (
    <div className={styles.chooser}>
      <div className={styles.field}>
        <DsAmountField
          variant="header"
          decimalKeyboard={currency.maxFractionDigits > 0}
          aria-label={label}
          currency={currency}
          value={text}
          onChange={onTextChange}
          onSubmit={onSubmit}
          error={error !== undefined}
          helperText={error}
          skeleton={skeleton}
        />
      </div>
      <DsSlider {...slider} label={label} valueText={text} skeleton={skeleton} />
      <div className={styles.bounds}>
        {!skeleton && <Bound {...minimum} />}
        {!skeleton && <Bound {...maximum} />}
      </div>
    </div>
  )
}

const Bound = ({ text, error }: AmountBound) => <span data-error={error || undefined}>{text}</span>
