import type { CopyTexts } from '../../copies/keys'
import { DsCard } from '../../design-system/card/ds-card'
import { AmountFormatter } from '../../design-system/money/amount-formatter'
import { ProgressTrack } from '../../design-system/slider/progress-track'
import { useCountry } from '../../screen-kit/navigation/use-page'
import type { PocketsDetailModuleCopies } from './copies'
import styles from './pocket-balance-card.module.css'
import type { Pocket } from './records'

interface Props {
  pocket: Pocket
  copy: CopyTexts<typeof PocketsDetailModuleCopies>
  /** Says until when, rather than how many days are left. */
  withDate?: boolean
}

export function PocketBalanceCard({ pocket, copy, withDate = false }: Props) {
  const { currency } = useCountry()
  const { additionalData, balance = 0, amount, average, remainingDays } = pocket

  return (
    <DsCard className={styles.card} color="var(--surfacePrimary)" shadow="raised" padding={16}>
      <h1 className={styles.name}>{additionalData?.name}</h1>
      <dl className={styles.values}>
        <Value label={copy.moneySaved}>{AmountFormatter(balance, currency)}</Value>
        {amount !== 0 && (
          <>
            <ProgressTrack value={average} label={copy.savingGoal} trackColor="var(--tertiaryAccentA)" />
            <Value label={copy.savingGoal}>{AmountFormatter(amount, currency)}</Value>
            {withDate
              ? additionalData?.dateEnd && <Value label={copy.timeLeft}>{additionalData.dateEnd}</Value>
              : remainingDays !== undefined && (
                  <Value label={copy.timeLeft} urgent={remainingDays <= 7}>{`${remainingDays} ${copy.days}`}</Value>
                )}
          </>
        )}
      </dl>
    </DsCard>
  )
}

const Value = ({ label, urgent, children }: { label: string; urgent?: boolean; children: string }) => (
  <div data-urgent={urgent}>
    <dt>{label}</dt>
    <dd>{children}</dd>
  </div>
)
