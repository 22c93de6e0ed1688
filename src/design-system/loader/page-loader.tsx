import { useLayoutEffect, useRef } from 'react'
import type { PressHandler } from '../press/use-press'
import { SkeletonPanel } from '../skeleton/skeleton'
import { Toolbar } from '../toolbar/toolbar'
import styles from './page-loader.module.css'
import { ProgressRing } from './progress-ring'

/** Fills the page with a spinner while it loads. */
export function PageLoader({ onBack }: { onBack?: PressHandler }) {
  const ring = useRef<HTMLDivElement>(null)
  // Show the spinner after 400 ms, because most pages load faster. If another loader has just been unmounted, continue its delay.
  useLayoutEffect(() => {
    const now = performance.now()
    if (now - lastUnmountTime > 100) firstMountTime = now
    if (ring.current) ring.current.style.animationDelay = `${firstMountTime + 400 - now}ms`
    return () => {
      lastUnmountTime = performance.now()
    }
  }, [])

  return (
    <div className={styles.page} data-page-loader>
      <SkeletonPanel className={styles.shimmer}>{null}</SkeletonPanel>
      {onBack && <Toolbar className={styles.bar} onBack={onBack} />}
      <div ref={ring} className={styles.ring}>
        <ProgressRing />
      </div>
    </div>
  )
}
let firstMountTime = 0
let lastUnmountTime = 0
