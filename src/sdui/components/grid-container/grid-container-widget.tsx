import type { CSSProperties } from 'react'
import { SduiComponents } from '../../engine/sdui-components'
import type { WidgetProps } from '../../engine/widget-props'
import { PrimaryQuickActionComponent } from '../primary-quick-action/primary-quick-action-component'
import { spacingStyle } from '../tokens/spacing-style'
import type { GridContainerComponent } from './grid-container-component'
import styles from './grid-container-widget.module.css'

/** A grid of components with the same aspect ratio. */
export function SduiGridContainerWidget({ attributes, content }: WidgetProps<GridContainerComponent>) {
  const { columns, aspect_ratio, cross_axis_spacing, main_axis_spacing } = attributes
  const hasOnlyQuickActions = content.every(component => component instanceof PrimaryQuickActionComponent)
  return (
    <div
      className={hasOnlyQuickActions ? styles.quickActions : styles.grid}
      style={
        {
          '--columns': columns,
          '--ratio': aspect_ratio,
          '--gap': cross_axis_spacing && `${cross_axis_spacing}px`,
          rowGap: main_axis_spacing,
          ...spacingStyle('padding', attributes, { top: 12, right: 12, bottom: 12, left: 12 }),
        } satisfies CSSProperties
      }
    >
      <SduiComponents components={content} />
    </div>
  )
}
