import { ProgressRing } from '../../../design-system/loader/progress-ring'
import { colorForToken } from '../../../design-system/tokens/colors'
import type { WidgetProps } from '../../engine/widget-props'
import type { LoadingComponent } from './loading-component'
import styles from './loading-widget.module.css'

export function LoadingWidget({ attributes }: WidgetProps<LoadingComponent>) {
  const { color, size, description_attributes: text } = attributes

  return (
    <div className={styles.loading}>
      <ProgressRing size={size} color={colorForToken(color)} />
      {text && <p style={{ color: colorForToken(text.text_color) }}>{text.description}</p>}
    </div>
  )
}
