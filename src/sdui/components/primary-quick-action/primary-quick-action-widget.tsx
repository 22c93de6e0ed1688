import { IconTile } from '../../../design-system/icon-tile/icon-tile'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { useSdui } from '../../engine/use-sdui'
import type { WidgetProps } from '../../engine/widget-props'
import { getSduiStyle } from '../tokens/get-sdui-style'
import { sduiColor } from '../tokens/sdui-color'
import type {
  PrimaryQuickActionComponent,
  PrimaryQuickActionComponentAttributes,
} from './primary-quick-action-component'
import styles from './primary-quick-action-widget.module.css'

/** A button with an image and a label. */
export function SduiPrimaryQuickActionView({
  id,
  attributes,
  events,
  style,
}: WidgetProps<PrimaryQuickActionComponent>) {
  const press = useSdui().getHandler({ id, attributes, events })
  const { palette, highlight } = getSduiStyle(styleVariants, style)
  const { text, text_color, indicator_color } = attributes
  const [first, ...rest] = text.split('\n')

  return (
    <div className={styles.action} data-palette={palette}>
      <IconTile
        horizontal={attributes.direction_mode === 'horizontal'}
        image={renderImage(attributes)}
        imageBackgroundColor={attributes.image_background_color && sduiColor('pastelC')}
        labelColor={text_color && sduiColor(text_color)}
        showBadge={attributes.show_indicator}
        badgeColor={indicator_color && sduiColor(indicator_color)}
        disabled={!attributes.is_enabled}
        onPress={press}
      >
        {highlight ? (
          <span className={styles.lines}>
            <strong>{first}</strong>
            <span>{rest.join('\n')}</span>
          </span>
        ) : (
          text
        )}
      </IconTile>
    </div>
  )
}

function renderImage({ image_url, image_type, image_color, is_enabled }: PrimaryQuickActionComponentAttributes) {
  if (!image_url) return undefined
  if (image_type === 'avatar') return <CachedUrlImage url={image_url} width={56} height={56} fit="cover" />
  const color = is_enabled ? sduiColor(image_color, 'inkStrong') : sduiColor('inkWeak')
  return <CachedUrlImage url={image_url} width={20} height={20} color={color} />
}

const styleVariants = {
  lightPrimaryQuickAction: { palette: 'light', highlight: false },
  lightHighlightPrimaryQuickAction: { palette: 'light', highlight: true },
  darkPrimaryQuickAction: { palette: 'dark', highlight: false },
  darkHighlightPrimaryQuickAction: { palette: 'dark', highlight: true },
}
