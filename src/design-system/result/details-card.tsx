import { DsCard } from '../card/ds-card'
import styles from './details-card.module.css'

/** What isn't known, or is empty, has no row. */
export type Detail = readonly [label: string, value: string | undefined]

interface DetailsCardProps {
  /** In order. Two of them may have the same label. */
  details: readonly Detail[]
  large?: boolean
  className?: string
}

/** What was paid, when, to whom: a row for each. */
export function DetailsCard({ details, large, className }: DetailsCardProps) {
  const rows = details.filter(([, value]) => value)
  if (rows.length === 0) return null

  return (
    <DsCard className={className} color="transparent" borderColor="var(--coreBordersBorderTransparent)">
      <dl className={styles.details} data-large={large}>
        {rows.map(([label, value], index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a voucher is written once
          <div key={index}>
            <dt>{label}</dt>
            <dd>{value}</dd>
          </div>
        ))}
      </dl>
    </DsCard>
  )
}
