import { useCopy } from '../../copies/use-copy'
import { AmountChooser } from '../../design-system/amount-chooser/amount-chooser'
import { DsButton } from '../../design-system/button/ds-button'
import { DsCard } from '../../design-system/card/ds-card'
import { AmountFormatter, shortAmount } from '../../design-system/money/amount-formatter'
import { parseAmount } from '../../design-system/money/parse-amount'
import { SkeletonBox } from '../../design-system/skeleton/skeleton'
import { TaggedRichText } from '../../design-system/text/tagged-rich-text'
import { ValueRow } from '../../design-system/value-row/value-row'
import { useCountry } from '../../screen-kit/navigation/use-page'
import { Screen } from '../../screen-kit/screen/screen'
import { SpendingLimitModuleCopies } from './copies'
import { Disclaimer } from './disclaimer'
import styles from './limit-editor.module.css'
import type { CreditLine, CreditLineBalance } from './records'
import { snapLimit } from './snap-limit'

interface Props {
  /** Undefined while loading. */
  readonly creditLine?: CreditLine
  readonly balance?: CreditLineBalance
  /** The text field's current value, such as "$9,000". */
  readonly text?: string
  readonly onChange?: (text: string) => void
  /** Called when a system gesture interrupts dragging the slider. */
  readonly onDragCancel?: () => void
  /** If undefined, the button is disabled. */
  readonly onConfirm?: () => unknown
}

/** Lets the user type a spending limit, or choose one with a slider. */
export function LimitEditor({ creditLine, balance, text = '', onChange, onDragCancel, onConfirm }: Props) {
  const copy = useCopy(SpendingLimitModuleCopies)
  const { currency } = useCountry()
  const { step, amount: max } = creditLine ?? { step: 0, amount: 0 }

  const limit = parseAmount(text, currency)
  const isTooLow = limit < step
  const isTooHigh = limit > max
  const sliderValue = isTooLow ? 0 : Math.min(limit, max)
  const handleSliderChange = (value: number, isDragging: boolean) => {
    const maxSteps = isDragging ? Number.POSITIVE_INFINITY : 1 // an arrow key moves the slider by one step
    const newLimit = snapLimit(value, sliderValue, { step, max }, maxSteps)
    if (newLimit !== undefined) onChange?.(shortAmount(newLimit, currency))
  }

  return (
    <Screen
      title={copy.headerTitle}
      subtitle={copy.headerSubtitle}
      note={
        <Disclaimer>
          <TaggedRichText text={copy.disclaimerInfo} />
        </Disclaimer>
      }
      footer={
        <DsButton skeleton={!creditLine} disabled={isTooLow || isTooHigh} onPress={onConfirm}>
          {copy.confirmTitle}
        </DsButton>
      }
    >
      <DsCard shadow="soft" padding={16}>
        <p className={styles.title}>{copy.amountSelected}</p>
        <AmountChooser
          label={copy.amountSelected}
          currency={currency}
          text={text}
          onTextChange={text => onChange?.(text)}
          error={isTooLow ? copy.minAmountErrorTitle : isTooHigh ? copy.maxAmountErrorTitle : undefined}
          slider={{ value: sliderValue, min: 0, max, step, onChange: handleSliderChange, onCancel: onDragCancel }}
          minimum={{ text: `${copy.minValue} ${shortAmount(step, currency)}`, error: isTooLow }}
          maximum={{ text: `${copy.maxValue} ${shortAmount(max, currency)}`, error: isTooHigh }}
          skeleton={!creditLine}
        />
      </DsCard>
      <dl className={styles.used}>
        <ValueRow label={copy.amountUsed}>
          {balance ? AmountFormatter(balance.amountUsed, currency) : <SkeletonBox width={72} height="1rem" />}
        </ValueRow>
      </dl>
    </Screen>
  )
}
