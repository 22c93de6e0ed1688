import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { SduiComponents } from '../../engine/sdui-components'
import type { WidgetProps } from '../../engine/widget-props'
import { textLine } from '../parts/text-line'
import { sduiColor } from '../tokens/sdui-color'
import { spacingStyle } from '../tokens/spacing-style'
import type { PromotionBannerComponent } from './promotion-banner-component'
import styles from './promotion-banner-widget.module.css'

/** A card with a title, other components, and an image in the top right corner. */
export function SduiPromotionBannerView({ attributes, content }: WidgetProps<PromotionBannerComponent>) {
  const { image_url, box_fit, background_color, border_color, border_width } = attributes

  return (
    <div
      className={styles.card}
      style={{
        ...spacingStyle('margin', attributes),
        ...spacingStyle('padding', attributes),
        background: background_color && sduiColor(background_color),
        border: `${border_width}px solid ${sduiColor(border_color, 'grayContentC')}`,
      }}
    >
      {image_url && (
        <CachedUrlImage url={image_url} fit={box_fit ? 'contain' : 'scale-down'} position="top right" backdrop />
      )}
      <div className={styles.title}>{title(attributes)}</div>
      <SduiComponents components={content} />
    </div>
  )
}

const title = textLine('title', { style: 'caption2' })
