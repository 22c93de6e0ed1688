import { colorForToken } from '../../../design-system/tokens/colors'
import { LifecycleEvents } from '../../engine/lifecycle-events'
import { SduiComponent } from '../../engine/sdui-components'
import type { WidgetProps } from '../../engine/widget-props'
import { sduiColor } from '../tokens/sdui-color'
import type { ContainerComponent } from './container-component'
import { PageBody } from './page-body'
import styles from './page-container.module.css'
import { usePageContainer } from './use-page-container'

/** A page with a close button instead of a toolbar. The button is fixed, or scrolls with the content. */
export function CloseBarPageWidget({ id, attributes, content, events, close_bar }: WidgetProps<ContainerComponent>) {
  const visibleContent = usePageContainer(id, content)
  const { background_color, background_shape, is_fixed_close_icon, pull_to_refresh } = attributes
  const closeBar = close_bar && <SduiComponent component={close_bar} />
  // The backend sends a design token, or a color name from `sduiColors`.
  const background = colorForToken(background_color ?? '', sduiColor(background_color, 'brandB'))

  return (
    <div className={styles.page} style={{ background }}>
      <LifecycleEvents events={events} id={id} />
      {is_fixed_close_icon && closeBar}
      <PageBody
        content={visibleContent}
        pullToRefresh={pull_to_refresh}
        backgroundShape={background_shape}
        header={!is_fixed_close_icon && closeBar}
      />
    </div>
  )
}
