import type { ReactNode } from 'react'
import { PullToRefresh } from '../../../screen-kit/screen/pull-to-refresh'
import type { ComponentConfig } from '../../component-config'
import { SduiComponents } from '../../sdui-components'
import { useSdui } from '../../use-sdui'
import { SpacerComponent } from '../spacer/spacer-component'
import styles from './page-container.module.css'

interface Props {
  readonly content: readonly ComponentConfig[]
  readonly pullToRefresh: boolean
  /** Scrolls with the content, above it. */
  readonly header?: ReactNode
}

/** What scrolls on a page. Spacers share the height that its other components leave. */
export function PageBody({ content, pullToRefresh, header }: Props) {
  const { reload } = useSdui()
  const hasSpacer = content.some(component => component instanceof SpacerComponent)
  const components = (
    <div className={hasSpacer ? styles.spread : content.length > manyComponents ? styles.long : undefined}>
      {header}
      <SduiComponents of={content} />
    </div>
  )

  return (
    <div className={styles.body}>
      {pullToRefresh && reload ? <PullToRefresh onRefresh={reload}>{components}</PullToRefresh> : components}
    </div>
  )
}

/** From here on, it pays not to lay out what is off the screen. */
const manyComponents = 40
