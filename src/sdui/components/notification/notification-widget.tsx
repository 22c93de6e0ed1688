import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { NotificationBanner } from '../../../design-system/notification-banner/notification-banner'
import { TaggedRichText } from '../../../design-system/text/tagged-rich-text'
import type { WidgetProps } from '../../engine/widget-props'
import { sduiColor } from '../tokens/sdui-color'
import { sduiTextStyle } from '../tokens/sdui-text-style'
import { marginStyle } from '../tokens/spacing-style'
import type { NotificationComponent } from './notification-component'

/** A notification banner. If there is a secondary text, the primary text is the title. */
export function SduiNotificationWidget({ attributes }: WidgetProps<NotificationComponent>) {
  const { primary_text, secondary_text, notification_type, background_color } = attributes
  const primary = attributes.use_html_primary_text ? <TaggedRichText text={primary_text} /> : primary_text

  return (
    <div style={marginStyle(attributes)}>
      <NotificationBanner
        type={notification_type === 'error' || notification_type === 'alert' ? notification_type : 'neutral'}
        title={secondary_text && primary}
        font={sduiTextStyle(attributes.primary_text_style, 'caption2')}
        icon={icon(attributes.start_image, attributes.start_image_size)}
        trailingIcon={icon(attributes.end_image, attributes.end_image_size)}
        backgroundColor={background_color && sduiColor(background_color, 'grayContentE')}
        horizontalPadding={attributes.horizontal_padding ?? 20}
        verticalPadding={attributes.vertical_padding ?? 20}
      >
        {secondary_text || primary}
      </NotificationBanner>
    </div>
  )
}

const icon = (url: string | undefined, size = 20) =>
  url ? <CachedUrlImage url={url} width={size} height={size} /> : undefined
