import { DsDivider } from '../../../design-system/divider/ds-divider'
import type { WidgetProps } from '../../engine/widget-props'
import { sduiColor } from '../tokens/sdui-color'
import { spacingStyle } from '../tokens/spacing-style'
import type { DividerComponent } from './divider-component'
import styles from './divider-widget.module.css'

export function SduiDividerWidget({ attributes }: WidgetProps<DividerComponent>) {
  const { color, thickness, is_vertical } = attributes
  return (
    <div className={is_vertical ? styles.vertical : undefined} style={spacingStyle('padding', attributes)}>
      <DsDivider thickness={thickness} color={sduiColor(color, 'borderTransparent')} vertical={is_vertical} />
    </div>
  )
}
