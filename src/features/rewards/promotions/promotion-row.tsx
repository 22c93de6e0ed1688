import { DsCard } from '../../../design-system/card/ds-card'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'
import type { PressHandler } from '../../../design-system/press/use-press'
import { TaggedRichText } from '../../../design-system/text/tagged-rich-text'
import { TagPill } from '../tag-pill'
import styles from './promotion-row.module.css'
import type { PromotionItem } from './records'

export function PromotionRow({ promotion, onPress }: { promotion: PromotionItem; onPress: PressHandler }) {
  const { logo, companyName, expiration, shortDescription, tags = [] } = promotion
  return (
    <DsCard borderColor="var(--borderDefault)" shadow="light">
      <ListItem
        size="large"
        divider={false}
        leading={<CachedUrlImage url={logo} width={48} height={48} />}
        onPress={onPress}
      >
        <span className={styles.heading}>
          <ListItemText font="var(--text14Bold)" maxLines={2}>
            {companyName}
          </ListItemText>
          <ListItemText font="var(--text10Regular)" color="var(--inkStandard)" maxLines={2} align="end">
            {expiration}
          </ListItemText>
        </span>
        <ListItemText kind="lineTwo" maxLines={2}>
          <TaggedRichText text={shortDescription} />
        </ListItemText>
        {tags.length > 0 && (
          <span className={styles.tags}>
            {Array.from(tags.entries(), ([index, tag]) => (
              <TagPill key={index} tag={tag} />
            ))}
          </span>
        )}
      </ListItem>
    </DsCard>
  )
}
