import { CachedUrlImage } from '../../design-system/image/cached-url-image'
import { ListItem, ListItemText } from '../../design-system/list-item/list-item'
import { hexColor } from '../../design-system/tokens/hex-color'
import { usePage } from '../../screen-kit/navigation/use-page'
import type { PocketMovementItem } from './records'

export function PocketMovementRow({ movement }: { movement: PocketMovementItem }) {
  const { title, date, amount, image, tagV2: look } = movement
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
      trailing={
        <>
          <ListItemText color={hexColor(look?.amountColor)} align="end">
            {amount}
          </ListItemText>
          {look?.name && (
            <ListItemText kind="lineTwo" color={hexColor(look.statusColor)} align="end">
              {look.name}
            </ListItemText>
          )}
        </>
      }
      onPress={() => page.open('pockets/movement_details', { argument: movement, transition: 'right' })}
    >
      <ListItemText color={hexColor(look?.textColor)}>{title}</ListItemText>
      <ListItemText kind="lineTwo" color={hexColor(look?.dateColor)}>
        {date}
      </ListItemText>
    </ListItem>
  )
}
