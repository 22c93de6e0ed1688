import type { ComponentConfig } from '../../engine/component'
import { LifecycleEvents } from '../../engine/lifecycle-events'
import { SduiComponent } from '../../engine/sdui-components'
import type { ContainerComponent } from './container-component'
import { PageBody } from './page-body'
import styles from './page-container.module.css'
import { usePageContainer } from './use-page-container'

interface Props extends Pick<ContainerComponent, 'id' | 'attributes' | 'content' | 'events' | 'footer'> {
  readonly toolbar: ComponentConfig
}

/** A page with a fixed toolbar, scrolling content, and a fixed footer. */
export function ContainerPageWidget({ id, attributes, content, events, footer, toolbar }: Props) {
  const visibleContent = usePageContainer(id, content)
  const [footerComponent] = footer ?? []

  return (
    <div className={styles.page}>
      <LifecycleEvents events={events} id={id} />
      <SduiComponent component={toolbar} />
      <PageBody
        content={visibleContent}
        pullToRefresh={attributes.pull_to_refresh}
        backgroundShape={attributes.background_shape}
      />
      {footerComponent && <SduiComponent component={footerComponent} />}
    </div>
  )
}
