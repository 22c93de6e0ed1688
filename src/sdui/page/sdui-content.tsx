import { type ReactNode, useEffect, useEffectEvent, useLayoutEffect, useMemo } from 'react'
import { useStore } from 'zustand'
import { lazyModule, useLazyModule } from '../../code-loading/lazy-module'
import { ErrorBoundary } from '../../screen-kit/error-boundary'
import { assignScopes } from '../engine/assign-scopes'
import { getPageFilter, PageFilterContext } from '../engine/page-filter'
import { SduiRoot } from '../engine/sdui-components'
import type { SduiPageController } from '../engine/sdui-page-controller'
import { SduiContext, useSdui } from '../engine/use-sdui'
import type { ComponentConfig } from './component-config'
import { RefetchTapGuard } from './refetch-tap-guard'
import styles from './sdui-content.module.css'

interface Props {
  readonly sdui: SduiPageController
  readonly root: ComponentConfig
  /** True while the page is loading and cached data from the last visit is shown. */
  readonly fromSnapshot?: boolean
  readonly errorView: ReactNode
}

/** Renders the components of a server-driven page, and its modal. */
export function SduiContent({ sdui, root, fromSnapshot, errorView }: Props) {
  useLayoutEffect(() => sdui.pageState.show(root, fromSnapshot), [sdui, root, fromSnapshot])

  const filter = useMemo(() => {
    assignScopes([root])
    return getPageFilter(root)
  }, [root])

  return (
    <ErrorBoundary name="Server-driven page" resetKey={root} fallback={() => errorView}>
      <SduiContext value={sdui}>
        <PageFilterContext value={filter}>
          <RefetchTapGuard root={root}>
            <div className={styles.page}>
              <SduiRoot component={root} />
              <ModalSheet />
            </div>
          </RefetchTapGuard>
        </PageFilterContext>
      </SduiContext>
    </ErrorBoundary>
  )
}

/** The modal of the page. Its code loads when the browser is idle, so that it doesn't delay the first screen. */
function ModalSheet() {
  const modal = useStore(useSdui().view, ({ modal }) => modal)
  const { code, failed, retry } = useLazyModule(modalSheet)
  const retryIfFailed = useEffectEvent(() => failed && retry())
  useEffect(() => {
    if (modal) void retryIfFailed()
  }, [modal])
  return code && <code.SduiModalSheet />
}
const modalSheet = lazyModule(async () => {
  await new Promise(resolve => requestIdleCallback(resolve, { timeout: 1000 }))
  return import('./sdui-modal-sheet')
})
