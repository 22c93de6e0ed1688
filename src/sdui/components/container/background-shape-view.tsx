import type { WidgetProps } from '../../engine/widget-props'
import { sduiColor } from '../tokens/sdui-color'
import type { ContainerBackgroundShape } from './container-component'
import styles from './page-container.module.css'

/** A colored area behind the top of a page, with a curved lower edge. */
export function SduiBackgroundShapeView({
  color,
  width,
  height,
  common_attributes: curve,
}: WidgetProps<ContainerBackgroundShape>) {
  const controlPoint = { x: 100 / (curve?.x1_proportion || 2), y: 100 / (curve?.y1_proportion || 1.5) }

  return (
    <svg
      className={styles.shape}
      style={{ inlineSize: width, blockSize: height, background: color && sduiColor(color) }}
      viewBox="0 0 100 100"
      preserveAspectRatio="none"
      aria-hidden="true"
    >
      <path
        d={`M0 100 Q${controlPoint.x} ${controlPoint.y} 100 100`}
        vectorEffect="non-scaling-stroke"
        style={{ color: sduiColor(curve?.curved_color, 'primaryA'), strokeWidth: curve?.stroke_width ?? 15 }}
      />
    </svg>
  )
}
