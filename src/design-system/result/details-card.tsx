import { DsCard } from '../card/ds-card'
import { ListItem, ListItemText } from '../list-item/list-item'
import { color } from '../tokens/colors'

/** What isn't known, or is empty, has no row. */
export type Detail = readonly [label: string, value: string | undefined]

interface DetailsCardProps {
  /** In order. Two of them may have the same label. */
  details: readonly Detail[]
  large?: boolean
  className?: string
}

/** What was paid, when, to whom: a row for each. */
export function DetailsCard({ details, large = false, className }: DetailsCardProps) {
  const rows = details.filter(([, value]) => value)
  if (rows.length === 0) return null
  const font = large ? 'var(--text14Regular)' : 'var(--text12Regular)'

  return (
    <DsCard
      className={className}
      color="transparent"
      borderColor="var(--coreBordersBorderTransparent)"
      padding={large ? '12px 0' : '8px 0'}
    >
      {rows.map(([label, value], index) => (
        <ListItem
          // biome-ignore lint/suspicious/noArrayIndexKey: a voucher is written once
          key={index}
          background="transparent"
          paddingInline="24px"
          paddingBlock={large ? '20px' : '12px'}
          divider={index < rows.length - 1}
          trailing={
            <ListItemText font={font} align="end" color={color(large ? 'coreGraysContentB' : 'coreGraysContentA')}>
              {value}
            </ListItemText>
          }
        >
          <ListItemText font={font} color="var(--coreGraysContentB)" maxLines={large ? undefined : 2}>
            {label}
          </ListItemText>
        </ListItem>
      ))}
    </DsCard>
  )
}
