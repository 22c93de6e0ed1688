import { useRef } from 'react'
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
  /** Without it, the editor still loads. */
  readonly line?: CreditLine
  readonly balance?: CreditLineBalance
  /** The limit as it stands in the field. */
  readonly text?: string
  readonly onChange?: (text: string) => void
  readonly undo?: () => void
  /** Only for a limit that was chosen here. */
  readonly onConfirm?: () => unknown
}

/** A limit between one step and the whole credit line, typed or slid. */
export function LimitEditor({ line, balance, text = '', onChange, undo, onConfirm }: Props) {
  const copy = useCopy(SpendingLimitModuleCopies)
  const { currency } = useCountry()
  const field = useRef<HTMLInputElement>(null)
  const { step, amount: most } = line ?? { step: 0, amount: 0 }

  const limit = parseAmount(text, currency)
  const isTooLow = limit < step
  const isTooHigh = limit > most
  const thumb = isTooLow ? 0 : Math.min(limit, most)
  /** Who holds the thumb takes all steps on the way at once, a key takes one. */
  const slide = (dragged: number, isHeld: boolean) => {
    const slid = snapLimit(dragged, thumb, { step, max: most }, isHeld ? Number.POSITIVE_INFINITY : 1)
    if (slid !== undefined) onChange?.(shortAmount(slid, currency))
  }

  return (
    <Screen
      title={copy.headerTitle}
      subtitle={copy.headerSubtitle}
      footer={
        <>
          <Disclaimer>
            <TaggedRichText text={copy.disclaimerInfo} />
          </Disclaimer>
          <DsButton skeleton={!line} disabled={isTooLow || isTooHigh} onPress={onConfirm}>
            {copy.confirmTitle}
          </DsButton>
        </>
      }
    >
      <DsCard shadow="soft" padding={16}>
        <p className={styles.title}>{copy.amountSelected}</p>
        <AmountChooser
          ref={field}
          label={copy.amountSelected}
          currency={currency}
          text={text}
          onType={text => onChange?.(text)}
          onSubmit={() => field.current?.blur()}
          error={isTooLow ? copy.minAmountErrorTitle : isTooHigh ? copy.maxAmountErrorTitle : undefined}
          slider={{ value: thumb, min: 0, max: most, step, onChange: slide, undo }}
          minimum={{ text: `${copy.minValue} ${shortAmount(step, currency)}`, error: isTooLow }}
          maximum={{ text: `${copy.maxValue} ${shortAmount(most, currency)}`, error: isTooHigh }}
          skeleton={!line}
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
