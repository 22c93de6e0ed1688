import { SduiComponents } from '../../sdui-components'
import type { WidgetProps } from '../../widget-props'
import type { HorizontalScrollContainerComponent } from './horizontal-scroll-container-component'
import styles from './horizontal-scroll-container-widget.module.css'

/** Components beside each other, for a finger to push along. Shortcuts stand further apart. */
export function HorizontalScrollWidget({ id, content }: WidgetProps<HorizontalScrollContainerComponent>) {
  return (
    <div className={id.includes('ShortcutsSection') ? styles.shortcuts : styles.strip}>
      <SduiComponents of={content} />
    </div>
  )
}
