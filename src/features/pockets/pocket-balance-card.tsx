import type { CopyTexts } from '../../copies/define-copies'
import { useCopy } from '../../copies/use-copy'
import { DsCard } from '../../design-system/card/ds-card'
import { formatShortDay } from '../../design-system/dates/iso-date'
import { AmountFormatter } from '../../design-system/money/amount-formatter'
import { ProgressTrack } from '../../design-system/slider/progress-track'
import { ValueRow } from '../../design-system/value-row/value-row'
import { useCountry } from '../../screen-kit/navigation/use-page'
import { OneDayCopies, type PocketsDetailModuleCopies } from './copies'
import styles from './pocket-balance-card.module.css'
import type { Pocket } from './records'

interface Props {
  pocket: Pocket
  copy: CopyTexts<typeof PocketsDetailModuleCopies>
  /** Shows the deadline of the goal instead of the remaining days. */
  showDeadline?: boolean
}

export function PocketBalanceCard({ pocket, copy, showDeadline = false }: Props) {
  const { currency } = useCountry()
  const { day } = useCopy(OneDayCopies)
  const { additionalData, balance = 0, amount, average, remainingDays } = pocket

  return (
    <DsCard className={styles.card} color="var(--surfacePrimary)" shadow="raised" padding={16}>
      <h1 className={styles.name}>{additionalData?.name}</h1>
      <dl className={styles.values}>
        <ValueRow label={copy.moneySaved}>{AmountFormatter(balance, currency)}</ValueRow>
        {amount !== 0 && (
          <>
            <ProgressTrack value={average} label={copy.savingGoal} trackColor="var(--tertiaryAccentA)" />
            <ValueRow label={copy.savingGoal}>{AmountFormatter(amount, currency)}</ValueRow>
            {showDeadline
              ? additionalData?.dateEnd && (
                  <ValueRow label={copy.timeLeft}>{formatShortDay(additionalData.dateEnd)}</ValueRow>
                )
              : remainingDays !== undefined && (
                  <ValueRow label={copy.timeLeft} tone={remainingDays <= 7 ? 'critical' : 'muted'}>
                    {remainingDays} {remainingDays === 1 ? day : copy.days}
                  </ValueRow>
                )}
          </>
        )}
      </dl>
    </DsCard>
  )
}
