import { CachedUrlImage } from '../../design-system/image/cached-url-image'
import { ListItem, ListItemText } from '../../design-system/list-item/list-item'
import { hexColor } from '../../design-system/tokens/hex-color'
import { usePage } from '../../screen-kit/navigation/use-page'
import type { PocketMovementItem } from './records'

export function PocketMovementRow({ movement }: { movement: PocketMovementItem }) {
  const { title, date, amount, image, tagV2: style } = movement
  const { page } = usePage()

  return (
    <ListItem
      size="large"
      leading={
        <CachedUrlImage
          url={image}
          width={48}
          height={48}
          placeholderIcon="moneyCircle"
          placeholderColor="var(--inkWeak)"
        />
      }
      value={
        <>
          <ListItemText color={hexColor(style?.amountColor)} align="end">
            {amount}
          </ListItemText>
          {style?.name && (
            <ListItemText kind="lineTwo" color={hexColor(style.statusColor)} align="end">
              {style.name}
            </ListItemText>
          )}
        </>
      }
      onPress={() => page.open('pockets/movement_details', { argument: movement, transition: 'right' })}
    >
      <ListItemText color={hexColor(style?.textColor)}>{title}</ListItemText>
      <ListItemText kind="lineTwo" color={hexColor(style?.dateColor)}>
        {date}
      </ListItemText>
    </ListItem>
  )
}
