import { Chip } from '../../design-system/chip/chip'
import { AmountFormatter } from '../../design-system/money/amount-formatter'
import { useCountry } from '../../screen-kit/navigation/use-page'
import styles from './amount-chips.module.css'

interface Props {
  readonly amounts: readonly number[]
  readonly chosen: number | undefined
  readonly onChoose: (amount: number) => void
  readonly disabled?: boolean
}

/** Amounts of which one is chosen. Cents are written only where there are any. */
export function AmountChips({ amounts, chosen, onChoose, disabled }: Props) {
  const { currency } = useCountry()
  return (
    <div className={styles.chips}>
      {amounts.map(amount => (
        <Chip
          key={amount}
          variant="option"
          selected={amount === chosen}
          disabled={disabled}
          onPress={() => onChoose(amount)}
        >
          {AmountFormatter(amount, currency, { showDecimals: !Number.isInteger(amount) })}
        </Chip>
      ))}
    </div>
  )
}
