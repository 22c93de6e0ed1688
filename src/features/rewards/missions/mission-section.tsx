import { DsCard } from '../../../design-system/card/ds-card'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'
import { TaggedRichText } from '../../../design-system/text/tagged-rich-text'
import { colorForToken } from '../../../design-system/tokens/colors'
import styles from './mission-section.module.css'
import type { MissionContentSection } from './records'

export const MissionSection = ({
  section: { title, description, steps, footer },
}: {
  section: MissionContentSection
}) => (
  <DsCard className={styles.section} radius={24} borderColor="var(--borderDefault)">
    {title && (
      <ListItem
        divider={false}
        paddingInline="0px"
        paddingBlock="0px"
        trailing={title.iconUrl && <CachedUrlImage url={title.iconUrl} width={24} height={24} placeholderIcon={null} />}
      >
        <ListItemText heading font="var(--text20Bold)" maxLines={2} color={colorForToken(title.firstLineTextColor)}>
          {title.firstLineText}
        </ListItemText>
        {title.secondLineText && title.secondLineTextColor && (
          <ListItemText kind="lineTwo" maxLines={2} color={colorForToken(title.secondLineTextColor)}>
            <TaggedRichText text={title.secondLineText} />
          </ListItemText>
        )}
      </ListItem>
    )}
    {description && (
      <p className={styles.description}>
        <TaggedRichText text={description} />
      </p>
    )}
    {Array.from(steps?.entries() ?? [], ([index, { text, textColor, iconUrl }]) => (
      <ListItem
        key={index}
        size="xSmall"
        divider={false}
        paddingInline="0px"
        leadingSize={20}
        leading={iconUrl && <CachedUrlImage url={iconUrl} width={20} height={20} placeholderIcon="filledCheck" />}
      >
        <ListItemText color={colorForToken(textColor)}>
          <TaggedRichText text={text} />
        </ListItemText>
      </ListItem>
    ))}
    {footer && (
      <p className={styles.footer}>
        <TaggedRichText text={footer} boldStyle={{ color: 'var(--brandText)' }} />
      </p>
    )}
  </DsCard>
)
