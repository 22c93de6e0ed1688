import { SduiIcon } from './sdui-icon'
import { sduiColor } from './tokens/sdui-color'

interface LeftIcon {
  readonly left_icon?: string
  readonly left_icon_size?: number
  /** "icon" shows the image in the tint color. Other styles keep the colors of the image. */
  readonly left_icon_style?: string
  readonly left_icon_tint_color?: string
}

/**
 * Renders the icon of the attribute "left_icon". It is a plain function, because a component for each item would make long lists slower.
 */
export const leftIcon = ({ left_icon, left_icon_size = 16, left_icon_style, left_icon_tint_color }: LeftIcon) =>
  left_icon && (
    <SduiIcon
      url={left_icon}
      size={left_icon_size}
      tint={left_icon_style === 'icon' ? sduiColor(left_icon_tint_color, 'grayContentA') : undefined}
    />
  )
