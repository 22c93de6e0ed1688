import { sduiColor } from '../tokens/sdui-color'
import { SduiIcon } from './sdui-icon'

interface LeftIcon {
  readonly left_icon?: string
  readonly left_icon_size?: number
  /** With the style "icon", the image is shown in the tint color. */
  readonly left_icon_style?: string
  readonly left_icon_tint_color?: string
}

/** A plain function, because another React component in each row would slow down long lists. */
export const leftIcon = ({ left_icon, left_icon_size = 16, left_icon_style, left_icon_tint_color }: LeftIcon) =>
  left_icon && (
    <SduiIcon
      url={left_icon}
      size={left_icon_size}
      tint={left_icon_style === 'icon' ? sduiColor(left_icon_tint_color, 'grayContentA') : undefined}
    />
  )
