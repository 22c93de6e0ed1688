import { DsCard } from '../card/ds-card'
import styles from './details-card.module.css'

/** Details without a value are hidden. */
export type Detail = readonly [label: string, value: string | undefined]

interface DetailsCardProps {
  details: readonly Detail[]
  large?: boolean
  className?: string
}

/** Shows the details of a payment, such as date and reference, in a card. */
export function DetailsCard({ details, large, className }: DetailsCardProps) {
  const rows = details.filter(([, value]) => value)
  if (rows.length === 0) return null

  return (
    <DsCard className={className} color="transparent" borderColor="var(--coreBordersBorderTransparent)">
      <dl className={styles.details} data-large={large}>
        {rows.map(([label, value], index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: labels may repeat, and the order never changes
          <div key={index}>
            <dt>{label}</dt>
            <dd>{value}</dd>
          </div>
        ))}
      </dl>
    </DsCard>
  )
}
