import { useLayoutEffect, useRef } from 'react'
import type { Press } from '../press/use-press'
import { Toolbar } from '../toolbar/toolbar'
import styles from './page-loader.module.css'
import { ProgressRing } from './progress-ring'

/** Fills the page while it loads. */
export function PageLoader({ onBack }: { onBack?: Press }) {
  const ring = useRef<HTMLDivElement>(null)
  // A page often loads in several steps, each with a loader of its own. The ring goes on over all of them.
  useLayoutEffect(() => {
    const now = performance.now()
    if (now - lastEnd > 100) begin = now
    if (ring.current) ring.current.style.animationDelay = `${begin + 250 - now}ms`
    return () => {
      lastEnd = performance.now()
    }
  }, [])

  return (
    <div className={styles.page}>
      {onBack && <Toolbar className={styles.bar} onBack={onBack} />}
      <div ref={ring} className={styles.ring}>
        <ProgressRing />
      </div>
    </div>
  )
}
let begin = 0
let lastEnd = 0
