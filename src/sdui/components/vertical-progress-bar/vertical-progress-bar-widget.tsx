import { SduiComponents } from '../../engine/sdui-components'
import type { WidgetProps } from '../../engine/widget-props'
import { sduiColor } from '../tokens/sdui-color'
import { marginStyle } from '../tokens/spacing-style'
import type { VerticalProgressBarComponent } from './vertical-progress-bar-component'
import styles from './vertical-progress-bar-widget.module.css'

/** A vertical progress bar that fills from top to bottom, with other components beside it. */
export function SduiVerticalProgressBarWidget({ attributes, content }: WidgetProps<VerticalProgressBarComponent>) {
  const { percentage, bar_color } = attributes
  const filled = Math.min(Math.max(percentage, 0), 100)

  return (
    <div className={styles.row} style={marginStyle(attributes)}>
      <div className={styles.bar} role="progressbar" aria-valuenow={filled} aria-label={`${Math.trunc(filled)}%`}>
        <div style={{ blockSize: `${filled}%`, background: sduiColor(bar_color) }} />
      </div>
      <div className={styles.content}>
        <SduiComponents components={content} />
      </div>
    </div>
  )
}
