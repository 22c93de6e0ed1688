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
  const start = useRef<number>(undefined)
  const [pulled, setPulled] = useState(0)
  const [asked, setAsked] = useState(false)
  const turning = refreshing || asked

  function begin({ currentTarget, target, touches }: TouchEvent) {
    const canPull = !turning && target instanceof Element && isAtTop(target, currentTarget)
    start.current = canPull ? touches[0]?.clientY : undefined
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
