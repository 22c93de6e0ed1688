import { SduiIcon } from './sdui-icon'
import { sduiColor } from './tokens/sdui-color'

interface LeftIcon {
  readonly left_icon?: string
  readonly left_icon_size?: number
  /** The colour counts for an "icon" alone; other pictures keep their own. */
  readonly left_icon_style?: string
  readonly left_icon_tint_color?: string
}

/** The picture that "left_icon" names, with the attributes that go with it. Called rather than rendered, in long lists. */
export const leftIcon = ({ left_icon, left_icon_size = 16, left_icon_style, left_icon_tint_color }: LeftIcon) =>
  left_icon && (
    <SduiIcon
      url={left_icon}
      size={left_icon_size}
      tint={left_icon_style === 'icon' ? sduiColor(left_icon_tint_color, 'grayContentA') : undefined}
    />
  )
