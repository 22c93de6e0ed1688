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

/** Renders all open pages. `onRendered` is called after the first render. */
export function Pages({ onRendered }: { onRendered?: () => void }) {
  useLayoutEffect(() => onRendered?.(), [onRendered])
  // Catches errors that a closed page throws while it unmounts. The other pages then mount again.
  return (
    <ErrorBoundary name="Pages" fallback={() => <Stack />}>
      <Stack />
    </ErrorBoundary>
  )
}

/** Renders the navigation stack. `Activity` hides covered pages and preserves their state. */
function Stack() {
  const { pages, entering, leaving, previous } = useStore(navigation)
  const isLeaving = useStore(moduleState, ({ status }) => status === 'leaving')
  // When a native screen has opened, the cleanup function ignores taps for a moment longer.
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
            acceptsFocus={page === top && !isMoving}
            motion={page === entering ? 'in' : page === leaving ? 'out' : undefined}
          />
        </Activity>
      ))}
    </div>
  )
}

interface PageContainerProps {
  readonly page: Page
  readonly acceptsFocus: boolean
  readonly motion: 'in' | 'out' | undefined
}

function PageContainer({ page, acceptsFocus, motion }: PageContainerProps) {
  const focusProps = usePageFocus(page, acceptsFocus)
  // Browsers restart the animations of a covered page when it is visible again.
  useLayoutEffect(() => {
    if (page.wasHidden) finishAnimations(focusProps.ref.current)
  }, [page, focusProps.ref])

  return (
    <div {...focusProps} className={styles.page} data-motion={motion} data-transition={page.options.transition}>
      <PageFrame page={page} />
    </div>
  )
}

/** Shows the final state of all animations, except for endless ones such as spinners. */
function finishAnimations(element: HTMLElement | null) {
  for (const animation of element?.getAnimations({ subtree: true }) ?? [])
    if (animation.effect?.getComputedTiming().endTime !== Number.POSITIVE_INFINITY) animation.finish()
}
