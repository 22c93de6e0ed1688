import { Activity, useLayoutEffect } from 'react'
import { useStore } from 'zustand'
import { suppressTapsAfterWait } from '../../design-system/press/tap-tracker'
import { moduleState } from '../../host-bridge/module-state'
import { ErrorBoundary } from '../error-boundary'
import { navigation } from './navigator'
import type { Page } from './page'
import { PageFrame } from './page-frame'
import styles from './pages.module.css'
import { usePageFocus } from './use-page-focus'

/** Renders all pages of the module. `onRendered` is called after the first commit. */
export function Pages({ onRendered }: { onRendered?: () => void }) {
  useLayoutEffect(() => onRendered?.(), [onRendered])
  // An error during the cleanup of a closed page is caught here, outside its own error boundary. The other pages are then mounted again.
  return (
    <ErrorBoundary name="Pages" fallback={() => <Stack />}>
      <Stack />
    </ErrorBoundary>
  )
}

/** Renders the stack of pages. Covered pages preserve their state in an `Activity`, and their effects run again when they are visible. */
function Stack() {
  const { pages, entering, leaving, previous } = useStore(navigation)
  const isLeaving = useStore(moduleState, ({ status }) => status === 'leaving')
  // While the host opens its screen, a tap doesn't mean that the user has returned to the module.
  useLayoutEffect(() => (isLeaving ? suppressTapsAfterWait : undefined), [isLeaving])
  const top = pages.at(-1)
  const replaced = previous && !pages.includes(previous) ? [previous] : []
  const isMoving = entering !== undefined || leaving !== undefined

  return (
    <div className={styles.stack} data-taps-suppressed={isLeaving || undefined}>
      {[...pages.slice(0, -1), ...replaced, ...(top ? [top] : []), ...(leaving ? [leaving] : [])].map(page => (
        <Activity key={page.id} mode={[top, previous, leaving].includes(page) ? 'visible' : 'hidden'}>
          <PageContainer
            page={page}
            isVisible={page === top && !isMoving}
            motion={page === entering ? 'in' : page === leaving ? 'out' : undefined}
          />
        </Activity>
      ))}
    </div>
  )
}

interface PageContainerProps {
  readonly page: Page
  readonly isVisible: boolean
  readonly motion: 'in' | 'out' | undefined
}

function PageContainer({ page, isVisible, motion }: PageContainerProps) {
  const focusProps = usePageFocus(page, isVisible)
  return (
    <div {...focusProps} className={styles.page} data-motion={motion} data-transition={page.options.transition}>
      <PageFrame page={page} />
    </div>
  )
}
