import { DsCard } from '../../../design-system/card/ds-card'
import { DsIcon } from '../../../design-system/icons/ds-icon'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { fitLongestWord } from '../../../design-system/text/fit-longest-word'
import { hexColor } from '../../../design-system/tokens/hex-color'
import { useSdui } from '../../engine/use-sdui'
import type { WidgetProps } from '../../engine/widget-props'
import { getSduiStyle } from '../tokens/get-sdui-style'
import { sduiColorOrHex } from '../tokens/sdui-color'
import type { BannerComponent } from './banner-component'
import styles from './banner-widget.module.css'

/** A promotional card with an image. The whole card is a button. */
export function BannerWidget({ id, attributes, events, style }: WidgetProps<BannerComponent>) {
  const press = useSdui().getHandler({ id, attributes, events })
  const { background_color, background_image_url, image_url, text, text_color } = attributes
  const { action_text, action_text_color } = attributes
  const background = sduiColorOrHex(background_color)
  // White on a colored card. Without a background, white text would be invisible.
  const defaultActionColor = background || background_image_url ? undefined : 'inherit'

  return (
    <DsCard color={background} radius={20} onPress={press}>
      <span className={styles.banner} data-size={getSduiStyle(sizes, style)}>
        {background_image_url && <CachedUrlImage url={background_image_url} fit="cover" backdrop />}
        {image_url && (
          <span className={styles.picture}>
            <CachedUrlImage url={image_url} width={112} height={112} />
          </span>
        )}
        {text && (
          <span className={styles.text} style={{ color: sduiColorOrHex(text_color), ...fitLongestWord(text) }}>
            {text}
          </span>
        )}
        <span
          className={styles.action}
          style={{ color: action_text_color.startsWith('#') ? hexColor(action_text_color) : defaultActionColor }}
        >
          {action_text}
          <DsIcon name="filledChevronRight" size={16} />
        </span>
      </span>
    </DsCard>
  )
}

const sizes = { largeBanner: 'large', defaultBanner: 'default' }
