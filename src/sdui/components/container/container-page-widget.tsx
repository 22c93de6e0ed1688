import type { ComponentConfig } from '../../component-config'
import { SduiComponent } from '../../sdui-components'
import { ShowAndAbandon } from '../../show-and-abandon'
import type { ContainerComponent } from './container-component'
import { PageBody } from './page-body'
import styles from './page-container.module.css'
import { usePageContainer } from './use-page-container'

interface Props extends Pick<ContainerComponent, 'id' | 'attributes' | 'content' | 'events' | 'footer'> {
  readonly toolbar: ComponentConfig
}

/** A page with a toolbar over what scrolls, and a footer below it. */
export function ContainerPageWidget({ id, attributes, content, events, footer, toolbar }: Props) {
  const shown = usePageContainer(id, content)
  const [first] = footer ?? []

  return (
    <div className={styles.page}>
      <ShowAndAbandon events={events} id={id} />
      <SduiComponent of={toolbar} />
      <PageBody
        content={shown}
        pullToRefresh={attributes.pull_to_refresh}
        backgroundShape={attributes.background_shape}
      />
      {first && <SduiComponent of={first} />}
    </div>
  )
}
