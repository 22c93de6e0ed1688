import { SduiComponents } from '../../engine/sdui-components'
import type { WidgetProps } from '../../engine/widget-props'
import { textLine } from '../parts/text-line'
import { marginStyle, spacingStyle } from '../tokens/spacing-style'
import type { ProgressWheelComponent } from './progress-wheel-component'
import { ProgressWheelIndicator } from './progress-wheel-indicator'
import styles from './progress-wheel-widget.module.css'

/** A circular progress indicator, optionally with texts or other components beside it. */
export function SduiProgressWheelView({ attributes, content }: WidgetProps<ProgressWheelComponent>) {
  const { is_centered_progress, wheel_left_type_attrs: texts } = attributes
  const wheel = <ProgressWheelIndicator attributes={attributes} />

  if (is_centered_progress) {
    return (
      <div className={styles.centered} style={spacingStyle('padding', attributes)}>
        {wheel}
      </div>
    )
  }
  return (
    <div className={styles.row} style={marginStyle(attributes)}>
      {!texts && wheel}
      <div className={styles.beside}>
        {texts ? (
          <>
            {first(texts)}
            {medium(texts)}
            {last(texts)}
          </>
        ) : (
          <SduiComponents components={content} />
        )}
      </div>
      {texts && wheel}
    </div>
  )
}

const first = textLine('text', { style: 'caption2' })
const medium = textLine('medium_text', { style: 'caption2' })
const last = textLine('last_text', { style: 'caption2' })
