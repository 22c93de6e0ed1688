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

export function Pages({ onRendered }: { onRendered?: () => void }) {
  useLayoutEffect(() => onRendered?.(), [onRendered])
  // What fails while its page is taken away no longer stands on that page. The others are drawn anew.
  return (
    <ErrorBoundary name="Pages" fallback={() => <Stack />}>
      <Stack />
    </ErrorBoundary>
  )
}

/** The stack of pages. Covered pages are asleep: they keep their state, and their effects run again when they are uncovered. */
function Stack() {
  const { pages, entering, leaving, previous } = useStore(navigation)
  const isLeaving = useStore(moduleState, ({ status }) => status === 'leaving')
  // Whoever still taps while the host takes over isn't back.
  useLayoutEffect(() => (isLeaving ? suppressTapsAfterWait : undefined), [isLeaving])
  const top = pages.at(-1)
  const gone = previous && !pages.includes(previous) ? [previous] : []
  const moving = entering ?? leaving

  return (
    <div className={styles.stack} data-taps-suppressed={isLeaving || undefined}>
      {[...pages.slice(0, -1), ...gone, ...(top ? [top] : []), ...(leaving ? [leaving] : [])].map(page => (
        <Activity key={page.id} mode={[top, previous, leaving].includes(page) ? 'visible' : 'hidden'}>
          <Place
            page={page}
            isSeen={page === top && !moving}
            motion={page === entering ? 'in' : page === leaving ? 'out' : undefined}
          />
        </Activity>
      ))}
    </div>
  )
}

interface PlaceProps {
  readonly page: Page
  readonly isSeen: boolean
  readonly motion: 'in' | 'out' | undefined
}

function Place({ page, isSeen, motion }: PlaceProps) {
  const focus = usePageFocus(page, isSeen)
  return (
    <div {...focus} className={styles.page} data-motion={motion} data-transition={page.options.transition}>
      <PageFrame page={page} />
    </div>
  )
}
