import { SduiComponents } from '../../engine/sdui-components'
import type { WidgetProps } from '../../engine/widget-props'
import type { HorizontalScrollContainerComponent } from './horizontal-scroll-container-component'
import styles from './horizontal-scroll-container-widget.module.css'

/** A row of components that scrolls horizontally. Rows of shortcuts have larger gaps. */
export function HorizontalScrollWidget({ id, content }: WidgetProps<HorizontalScrollContainerComponent>) {
  return (
    <div className={id.includes('ShortcutsSection') ? styles.shortcuts : styles.strip}>
      <SduiComponents components={content} />
    </div>
  )
}
