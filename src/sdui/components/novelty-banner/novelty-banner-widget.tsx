import { DsCard } from '../../../design-system/card/ds-card'
import { DsIcon } from '../../../design-system/icons/ds-icon'
import { useSdui } from '../../engine/use-sdui'
import type { WidgetProps } from '../../engine/widget-props'
import { sduiColor } from '../tokens/sdui-color'
import type { NoveltyBannerComponent } from './novelty-banner-component'
import styles from './novelty-banner-widget.module.css'

/** A card that announces a new feature, with a tag such as "New". */
export function NoveltyBannerWidget({ id, attributes, events }: WidgetProps<NoveltyBannerComponent>) {
  const press = useSdui().getHandler({ id, attributes, events })
  const { tag_text, title, subtitle } = attributes
  const surface = sduiColor(attributes.background_color)

  return (
    <DsCard color={surface} padding="8px 16px" onPress={press}>
      <span className={styles.row} style={{ '--surface': surface }}>
        <span className={styles.texts}>
          <span className={styles.tag}>{tag_text}</span>
          <span className={styles.title}>{title}</span>
          <span>{subtitle}</span>
        </span>
        <DsIcon name="filledChevronRight" />
      </span>
    </DsCard>
  )
}
