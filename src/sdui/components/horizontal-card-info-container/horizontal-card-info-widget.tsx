import { DsCard } from '../../../design-system/card/ds-card'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { ListItem } from '../../../design-system/list-item/list-item'
import type { WidgetProps } from '../../engine/widget-props'
import { textLine } from '../parts/text-line'
import { sduiColor } from '../tokens/sdui-color'
import { spacingStyle } from '../tokens/spacing-style'
import type { HorizontalCardInfoContainerComponent } from './horizontal-card-info-container-component'
import styles from './horizontal-card-info-widget.module.css'

/** A colored card with a short text, and an image aligned to the bottom. */
export function HorizontalCardInfoWidget({ attributes }: WidgetProps<HorizontalCardInfoContainerComponent>) {
  const { image_component_attributes: image, cell_component_attributes: cell } = attributes
  return (
    <div style={spacingStyle('padding', attributes)}>
      <DsCard
        color={sduiColor(attributes.background_color)}
        borderColor={sduiColor(attributes.border_color)}
        radius={attributes.corner_radius}
      >
        <div className={styles.row}>
          {image.url && (
            <div className={styles.picture}>
              <CachedUrlImage url={image.url} width={image.width} height={image.height} />
            </div>
          )}
          <ListItem background="transparent" divider={cell.has_divider}>
            {title(cell, { html: cell.use_title_html_text, maxLines: 3 })}
            {middle(cell, { html: cell.use_middle_html_text, maxLines: 3 })}
            {subtitle(cell, { html: cell.use_subtitle_html_text, maxLines: 3 })}
          </ListItem>
        </div>
      </DsCard>
    </div>
  )
}

const title = textLine('title_text', { style: 'caption2', color: 'grayContentB' })
const middle = textLine('middle_text', { style: 'caption2', color: 'grayContentB' })
const subtitle = textLine('subtitle_text', { style: 'caption2', color: 'grayContentB' })
