import { type ReactNode, useLayoutEffect, useMemo } from 'react'
import { ErrorBoundary } from '../../screen-kit/error-boundary'
import type { ComponentConfig } from '../component-config'
import { SduiRoot } from '../sdui-components'
import { CurrentSduiPage } from '../use-sdui'
import { CurrentPageFilter, pageFilterOf } from './page-filter'
import { RefetchTapGuard } from './refetch-tap-guard'
import { assignScopes } from './scopes'
import styles from './sdui-content.module.css'
import { SduiModalSheet } from './sdui-modal-sheet'
import type { SduiPageController } from './sdui-page-controller'

interface Props {
  readonly sdui: SduiPageController
  readonly root: ComponentConfig
  /** As it was last time. */
  readonly fromSnapshot?: boolean
  /** In place of a page that can't be drawn. */
  readonly failed: ReactNode
}

/** A server-driven page as it is seen: its components, and its sheet over them. */
export function SduiContent({ sdui, root, fromSnapshot, failed }: Props) {
  useLayoutEffect(() => sdui.shared.show(root, fromSnapshot), [sdui, root, fromSnapshot])

  const filter = useMemo(() => {
    assignScopes([root])
    return pageFilterOf(root)
  }, [root])

  return (
    <ErrorBoundary name="Server-driven page" resetKey={root} fallback={() => failed}>
      <CurrentSduiPage value={sdui}>
        <CurrentPageFilter value={filter}>
          <RefetchTapGuard of={root}>
            <div className={styles.page}>
              <SduiRoot of={root} />
              <SduiModalSheet />
            </div>
          </RefetchTapGuard>
        </CurrentPageFilter>
      </CurrentSduiPage>
    </ErrorBoundary>
  )
}
