import { type ReactNode, type TouchEvent, useRef, useState } from 'react'
import styles from './pull-to-refresh.module.css'

interface Props {
  readonly onRefresh: () => Promise<unknown>
  readonly children: ReactNode
}

/** How far the content must be pulled, and where the ring rests while it loads. */
const displacement = 40

/** Pulling down at the top loads anew. */
export function PullToRefresh({ onRefresh, children }: Props) {
  const start = useRef<number>(undefined)
  const [pulled, setPulled] = useState(0)
  const [refreshing, setRefreshing] = useState(false)

  function begin({ currentTarget, touches }: TouchEvent) {
    const atTop = (currentTarget.parentElement?.scrollTop ?? 0) <= 0
    start.current = atTop && !refreshing ? touches[0]?.clientY : undefined
  }

  function pull({ touches }: TouchEvent) {
    const touch = touches[0]
    if (start.current === undefined || !touch) return
    // The further it goes, the harder it pulls.
    setPulled(Math.max(0, touch.clientY - start.current) ** 0.85)
  }

  async function release() {
    if (start.current === undefined) return
    start.current = undefined
    setPulled(0)
    if (pulled < displacement) return
    setRefreshing(true)
    await onRefresh().finally(() => setRefreshing(false))
  }

  const offset = refreshing ? displacement : Math.min(pulled, 2 * displacement)
  return (
    <div className={styles.area} onTouchStart={begin} onTouchMove={pull} onTouchEnd={release} onTouchCancel={release}>
      {offset > 0 && (
        <div
          className={styles.ring}
          data-turning={refreshing || undefined}
          role={refreshing ? 'progressbar' : undefined}
          style={{
            translate: `0 ${offset - displacement}px`,
            rotate: `${offset * 4}deg`,
            opacity: offset / displacement,
          }}
        />
      )}
      {children}
    </div>
  )
}
