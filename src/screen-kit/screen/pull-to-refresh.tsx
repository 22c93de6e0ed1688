import { type ReactNode, type TouchEvent, useRef, useState } from 'react'
import { ProgressRing } from '../../design-system/loader/progress-ring'
import styles from './pull-to-refresh.module.css'

interface Props {
  readonly onRefresh: () => Promise<unknown>
  /** It loads already, whoever has asked for it. */
  readonly refreshing?: boolean
  readonly children: ReactNode
}

/** How far the content must be pulled, and where the ring rests while it loads. */
const displacement = 40

/** Pulling down at the top loads anew. */
export function PullToRefresh({ onRefresh, refreshing = false, children }: Props) {
  const grip = useRef<{ readonly start: number; distance: number }>(undefined)
  const [pulled, setPulled] = useState(0)
  const [asked, setAsked] = useState(false)
  const turning = refreshing || asked

  function begin({ currentTarget, target, touches }: TouchEvent) {
    const touch = touches[0]
    const canPull = !turning && target instanceof Element && isAtTop(target, currentTarget)
    grip.current = canPull && touch ? { start: touch.clientY, distance: 0 } : undefined
  }

  function pull({ touches }: TouchEvent) {
    const touch = touches[0]
    if (!grip.current || !touch) return
    // The further it goes, the harder it pulls.
    grip.current.distance = Math.max(0, touch.clientY - grip.current.start) ** 0.85
    setPulled(grip.current.distance)
  }

  async function release() {
    const { distance } = grip.current ?? { distance: 0 }
    grip.current = undefined
    setPulled(0)
    if (distance < displacement) return
    setAsked(true)
    await onRefresh().finally(() => setAsked(false))
  }

  const offset = turning ? displacement : Math.min(pulled, 2 * displacement)
  return (
    <div className={styles.area} onTouchStart={begin} onTouchMove={pull} onTouchEnd={release} onTouchCancel={release}>
      {offset > 0 && (
        <div
          className={styles.badge}
          style={{
            translate: `0 ${offset - displacement}px`,
            rotate: turning ? undefined : `${offset * 4}deg`,
            opacity: offset / displacement,
          }}
        >
          {turning ? <ProgressRing size={24} stroke={2.5} /> : <div className={styles.ring} />}
        </div>
      )}
      {children}
    </div>
  )
}

/** Nothing between the finger and what scrolls the area has been scrolled. A sheet has a drag of its own. */
function isAtTop(touched: Element, area: Element) {
  for (let element: Element | null = touched; element; element = element.parentElement) {
    if (element.localName === 'dialog' || element.scrollTop > 0) return false
    if (element === area.parentElement) return true
  }
  return true
}
