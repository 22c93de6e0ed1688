import { type ReactNode, type RefObject, useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react'
import { flushSync } from 'react-dom'
import { observeDrag } from './observe-drag'
import styles from './sliding-panel.module.css'

interface Props {
  /** It fills the screen, and what it holds can be scrolled; otherwise it rests. */
  readonly expanded: boolean
  readonly onExpand: (expanded: boolean) => void
  /** Pixels above it while it rests. Until that is known, it waits at the bottom. */
  readonly collapsedOffset: number | undefined
  readonly scroller: RefObject<HTMLDivElement | null>
  readonly onScroll: () => void
  /** Stays above what scrolls. */
  readonly header: ReactNode
  readonly children: ReactNode
}

/**
 * A panel that a thumb pulls up over the page. One pull goes on from the panel into its content and back: what counts is how far
 * the finger is from where the open panel's content begins, above it the content is scrolled, below it the panel hangs down.
 */
export function SlidingPanel({
  expanded,
  onExpand,
  collapsedOffset: rest,
  scroller,
  onScroll,
  header,
  children,
}: Props) {
  const panel = useRef<HTMLDivElement>(null)
  const held = useRef(false)
  const target = expanded ? 0 : rest

  useLayoutEffect(() => {
    if (panel.current && target !== undefined && !held.current)
      panel.current.style.transform = `translateY(${target}px)`
  }, [target])

  const place = useEffectEvent((distance: number) => {
    if (!panel.current || !scroller.current) return
    const lowest = panel.current.offsetHeight - minVisibleHeight
    const offset = Math.min(Math.max(distance, 0), lowest)
    panel.current.style.transform = `translateY(${offset}px)`
    scroller.current.scrollTop = Math.max(-distance, 0)
    const isOpen = offset < lowest * 0.1
    if (isOpen !== expanded) onExpand(isOpen)
  })
  const release = useEffectEvent((distance: number, speed: number) => {
    held.current = false
    if (!panel.current || !scroller.current || rest === undefined) return
    const opens = distance <= 0 || (Math.abs(speed) > 0.3 ? speed < 0 : distance < rest / 2)
    delete panel.current.dataset.pulled
    panel.current.style.transform = `translateY(${opens ? 0 : rest}px)`
    // At once: only an open panel lets its content scroll.
    flushSync(() => onExpand(opens))
    if (distance < 0 && speed < -0.1) scroller.current.scrollBy({ top: -speed * 400, behavior: 'smooth' })
  })
  const roll = useEffectEvent((event: WheelEvent) => {
    const opens = !expanded && event.deltaY > 0
    const closes = expanded && event.deltaY < 0 && scroller.current?.scrollTop === 0
    if (opens || closes) onExpand(opens)
  })

  useEffect(() => {
    const element = panel.current
    if (!element) return
    return observeDrag(element, {
      // As it is at this moment, also on its way.
      getPosition: () => offsetOf(element) || -(scroller.current?.scrollTop ?? 0),
      onStart() {
        held.current = true
        element.style.transform = `translateY(${offsetOf(element)}px)`
        element.dataset.pulled = ''
      },
      onMove: place,
      onEnd: release,
    })
  }, [scroller])
  useEffect(() => {
    const element = panel.current
    element?.addEventListener('wheel', roll, { passive: true })
    return () => element?.removeEventListener('wheel', roll)
  }, [])

  return (
    <div ref={panel} className={styles.panel} data-expanded={expanded || undefined}>
      <div className={styles.handle} />
      {header}
      <div ref={scroller} className={styles.content} onScroll={onScroll}>
        {children}
      </div>
    </div>
  )
}

/** How far it hangs down. */
const offsetOf = (panel: HTMLElement) => Math.round(new DOMMatrix(getComputedStyle(panel).transform).f)

/** Of the panel, however low it hangs. */
export const minVisibleHeight = 152
