import { DsCard } from '../../../design-system/card/ds-card'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'
import { TaggedRichText } from '../../../design-system/text/tagged-rich-text'
import { colorForToken } from '../../../design-system/tokens/colors'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { cardBackgroundColor } from '../offer-colors'
import type { MissionListItem } from './records'

export function MissionRow({
  mission: { id, title, description, logo, iconArrow, style },
}: {
  mission: MissionListItem
}) {
  const { page } = usePage()
  return (
    <DsCard
      color={style.backgroundColor ? cardBackgroundColor(style.backgroundColor) : undefined}
      borderColor={style.borderColor ? colorForToken(style.borderColor) : 'var(--borderDefault)'}
    >
      <ListItem
        divider={false}
        leading={<CachedUrlImage url={logo} width={32} height={32} placeholderIcon="trophy" />}
        trailing={<CachedUrlImage url={iconArrow} width={24} height={24} placeholderIcon="filledChevronRight" />}
        onPress={() => page.open('cashback/missions/detail', { argument: id, transition: 'right' })}
      >
        {/* The backend hides a text by omitting its color. */}
        {style.titleColor && (
          <ListItemText font="var(--text14Bold)" maxLines={2} color={colorForToken(style.titleColor)}>
            {title}
          </ListItemText>
        )}
        {style.descriptionColor && (
          <ListItemText kind="lineTwo" color={colorForToken(style.descriptionColor)}>
            <TaggedRichText text={description} />
          </ListItemText>
        )}
      </ListItem>
    </DsCard>
  )
}
