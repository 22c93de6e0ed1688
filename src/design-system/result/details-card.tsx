import { DsCard } from '../card/ds-card'
import { ListItem, ListItemText } from '../list-item/list-item'
import { color } from '../tokens/colors'

export interface DetailsCardProps {
  /** Each label with its value, in order. Labels that aren't ours come as a map: an object puts numbers first. */
  details: Readonly<Record<string, string>> | ReadonlyMap<string, string>
  large?: boolean
  className?: string
}

/** What was paid, when, to whom: a row for each. */
export function DetailsCard({ details, large = false, className }: DetailsCardProps) {
  const rows = details instanceof Map ? [...details] : Object.entries(details)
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
          key={label}
          background="transparent"
          paddingInline="24px"
          paddingBlock={large ? 'clamp(12px, 2.7vh, 20px)' : '12px'} // on a low screen, the total is still in sight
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
