import { sduiColor } from '../tokens/sdui-color'
import { textClass } from '../tokens/text-class'
import type { ProgressWheelComponentAttributes } from './progress-wheel-component'
import styles from './progress-wheel-widget.module.css'

/** A circular progress indicator with a text in the middle. */
export function ProgressWheelIndicator({ attributes }: { attributes: ProgressWheelComponentAttributes }) {
  const { percentage, text, text_style, text_color, background_color } = attributes
  const size = Math.max(attributes.size, strokeWidth)
  const circle = { cx: '50%', cy: '50%', r: (size - strokeWidth) / 2, strokeWidth, fill: 'none' }

  return (
    <span className={styles.wheel} style={{ minInlineSize: size }}>
      <svg viewBox={`0 0 ${size} ${size}`} aria-hidden="true">
        <circle {...circle} stroke={sduiColor(background_color)} />
        <circle
          {...circle}
          stroke={sduiColor(text_color)}
          pathLength={100}
          strokeDasharray={`${Math.max(percentage, 0)} 100`}
        />
      </svg>
      <span className={textClass(text_style, text_color, 'footnote1', 'primaryB')}>
        {text || `${Math.trunc(percentage)}%`}
      </span>
    </span>
  )
}

const strokeWidth = 4
