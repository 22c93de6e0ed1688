import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'
import { TaggedRichText } from '../../../design-system/text/tagged-rich-text'
import { colorForToken } from '../../../design-system/tokens/colors'
import { usePage } from '../../../screen-kit/navigation/use-page'
import type { RedeemAutomaticInfo } from './records'

/** A card that opens the settings for automatic cashback redemptions. */
export function AutomaticRedeemEntry({ info }: { info: RedeemAutomaticInfo }) {
  const { page } = usePage()
  const { title, subtitle, imageUrl, hasRule, style } = info
  const open = () =>
    hasRule
      ? page.open('cashback/redeem_automatic_history', { transition: 'right' })
      : page.open('cashback/redeem_automatic', { argument: false, transition: 'right' })

  return (
    <ListItem
      size="large"
      divider={false}
      chevron
      background="transparent"
      leading={<CachedUrlImage url={imageUrl} width={48} height={48} />}
      onPress={open}
    >
      {style.titleColor && (
        <ListItemText color={colorForToken(style.titleColor)}>
          <TaggedRichText text={title} />
        </ListItemText>
      )}
      {style.subtitleColor && (
        <ListItemText kind="lineTwo" color={colorForToken(style.subtitleColor)}>
          <TaggedRichText text={subtitle} />
        </ListItemText>
      )}
    </ListItem>
  )
}
