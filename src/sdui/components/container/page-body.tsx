import type { ReactNode } from 'react'
import { PullToRefresh } from '../../../screen-kit/screen/pull-to-refresh'
import type { ComponentConfig } from '../../component-config'
import { ComponentList } from '../../component-list'
import { SduiComponents } from '../../sdui-components'
import { useSdui } from '../../use-sdui'
import { SpacerComponent } from '../spacer/spacer-component'
import { SduiBackgroundShapeView } from './background-shape-view'
import type { ContainerBackgroundShape } from './container-component'
import styles from './page-container.module.css'

interface Props {
  readonly content: readonly ComponentConfig[]
  readonly pullToRefresh?: boolean
  /** Stays in its place while the content scrolls over it. */
  readonly backgroundShape?: ContainerBackgroundShape
  /** Scrolls with the content, above it. */
  readonly header?: ReactNode
}

/** What scrolls on a page. Spacers share the height that its other components leave. */
export function PageBody({ content, pullToRefresh = false, backgroundShape, header }: Props) {
  const { reload } = useSdui().shared
  const hasSpacer = content.some(component => component instanceof SpacerComponent)
  const components = (
    <>
      {header}
      {hasSpacer ? <SduiComponents of={content} /> : <ComponentList of={content} />}
    </>
  )

  return (
    <main className={styles.area}>
      {backgroundShape && <SduiBackgroundShapeView {...backgroundShape} />}
      <div className={styles.body} data-spread={hasSpacer || undefined}>
        {pullToRefresh && reload ? <PullToRefresh onRefresh={reload}>{components}</PullToRefresh> : components}
      </div>
    </main>
  )
}
