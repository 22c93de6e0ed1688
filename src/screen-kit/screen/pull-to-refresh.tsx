import { type ReactNode, type TouchEvent, useRef, useState } from 'react'
import { ProgressRing } from '../../design-system/loader/progress-ring'
import styles from './pull-to-refresh.module.css'

interface Props {
  readonly onRefresh: () => Promise<unknown>
  /** True if the content is already refreshing for another reason. */
  readonly refreshing?: boolean
  readonly children: ReactNode
}

/** The distance in pixels that starts a refresh. */
const refreshDistance = 40

export function PullToRefresh({ onRefresh, refreshing = false, children }: Props) {
  const gesture = useRef<{ readonly start: number; distance: number }>(undefined)
  const [distance, setDistance] = useState(0)
  const [startedByPull, setStartedByPull] = useState(false)
  const isRefreshing = refreshing || startedByPull

  function startPull({ currentTarget, target, touches }: TouchEvent) {
    const touch = touches[0]
    const canPull = !isRefreshing && target instanceof Element && isAtTop(target, currentTarget)
    gesture.current = canPull && touch ? { start: touch.clientY, distance: 0 } : undefined
  }

  function pull({ touches }: TouchEvent) {
    const touch = touches[0]
    if (!gesture.current || !touch) return
    // The further the user pulls, the greater the resistance.
    gesture.current.distance = Math.max(0, touch.clientY - gesture.current.start) ** 0.85
    setDistance(gesture.current.distance)
  }

  async function release() {
    const { distance } = gesture.current ?? { distance: 0 }
    gesture.current = undefined
    setDistance(0)
    if (distance < refreshDistance) return
    setStartedByPull(true)
    await onRefresh().finally(() => setStartedByPull(false))
  }

  const offset = isRefreshing ? refreshDistance : Math.min(distance, 2 * refreshDistance)
  return (
    <div
      className={styles.area}
      onTouchStart={startPull}
      onTouchMove={pull}
      onTouchEnd={release}
      onTouchCancel={release}
    >
      {offset > 0 && (
        <div
          className={styles.badge}
          style={{
            translate: `0 ${offset - refreshDistance}px`,
            rotate: isRefreshing ? undefined : `${offset * 4}deg`,
            opacity: offset / refreshDistance,
          }}
        >
          {isRefreshing ? <ProgressRing size={24} stroke={2.5} /> : <div className={styles.ring} />}
        </div>
      )}
      {children}
    </div>
  )
}

/** True if nothing under the finger can scroll up. False in dialogs, which have their own drag gesture. */
function isAtTop(target: Element, area: Element) {
  for (let element: Element | null = target; element; element = element.parentElement) {
    if (element.localName === 'dialog' || element.scrollTop > 0) return false
    if (element === area.parentElement) return true
  }
  return true
}
