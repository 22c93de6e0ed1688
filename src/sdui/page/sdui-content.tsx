import { type ReactNode, useLayoutEffect, useMemo } from 'react'
import { ErrorBoundary } from '../../screen-kit/error-boundary'
import type { ComponentConfig } from '../component-config'
import { SduiRoot } from '../sdui-components'
import { CurrentSduiPage } from '../use-sdui'
import { CurrentPageFilter, pageFilterOf } from './page-filter'
import { findParts } from './parts'
import { Renewable } from './renewable'
import styles from './sdui-content.module.css'
import { SduiModalSheet } from './sdui-modal-sheet'
import type { SduiPageController } from './sdui-page-controller'

interface Props {
  readonly sdui: SduiPageController
  readonly root: ComponentConfig
  /** As it was last time. */
  readonly isKept?: boolean
  /** In place of a page that can't be drawn. */
  readonly failed: ReactNode
}

/** A server-driven page as it is seen: its components, and its sheet over them. */
export function SduiContent({ sdui, root, isKept, failed }: Props) {
  useLayoutEffect(() => sdui.show(root, isKept), [sdui, root, isKept])

  const filter = useMemo(() => {
    findParts([root])
    return pageFilterOf(root)
  }, [root])

  return (
    <ErrorBoundary name="Server-driven page" of={root} fallback={() => failed}>
      <CurrentSduiPage value={sdui}>
        <CurrentPageFilter value={filter}>
          <Renewable of={root}>
            <div className={styles.page}>
              <SduiRoot of={root} />
              <SduiModalSheet />
            </div>
          </Renewable>
        </CurrentPageFilter>
      </CurrentSduiPage>
    </ErrorBoundary>
  )
}
