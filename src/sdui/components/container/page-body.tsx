import type { ReactNode } from 'react'
import { PullToRefresh } from '../../../screen-kit/screen/pull-to-refresh'
import type { ComponentConfig } from '../../engine/component'
import { SduiComponents } from '../../engine/sdui-components'
import { useSdui } from '../../engine/use-sdui'
import { ComponentList } from '../parts/component-list'
import { SpacerComponent } from '../spacer/spacer-component'
import { SduiBackgroundShapeView } from './background-shape-view'
import type { ContainerBackgroundShape } from './container-component'
import styles from './page-container.module.css'

interface Props {
  readonly content: readonly ComponentConfig[]
  readonly pullToRefresh?: boolean
  /** A fixed background. The content scrolls over it. */
  readonly backgroundShape?: ContainerBackgroundShape
  /** Shown above the content, and scrolls with it. */
  readonly header?: ReactNode
}

/** The scrolling content of a page. Spacers fill the remaining height. */
export function PageBody({ content, pullToRefresh = false, backgroundShape, header }: Props) {
  const { reload } = useSdui().pageState
  const hasSpacer = content.some(component => component instanceof SpacerComponent)
  const components = (
    <>
      {header}
      {hasSpacer ? <SduiComponents components={content} /> : <ComponentList components={content} />}
    </>
  )

  return (
    <main className={styles.area}>
      {backgroundShape && <SduiBackgroundShapeView {...backgroundShape} />}
      <div className={styles.body} data-has-spacer={hasSpacer || undefined}>
        {pullToRefresh && reload ? <PullToRefresh onRefresh={reload}>{components}</PullToRefresh> : components}
      </div>
    </main>
  )
}
