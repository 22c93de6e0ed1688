import { type ReactNode, type RefObject, useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react'
import { flushSync } from 'react-dom'
import styles from './draggable-sheet.module.css'
import { observeDrag } from './observe-drag'

interface Props {
  /** True if the panel fills the screen. Its content can be scrolled only then. */
  readonly expanded: boolean
  readonly onExpandedChange: (expanded: boolean) => void
  /** Distance in pixels from the top of the screen to the collapsed panel. Undefined until it has been measured. */
  readonly collapsedOffset: number | undefined
  readonly scroller: RefObject<HTMLDivElement | null>
  readonly onScroll: () => void
  /** Rendered above the scrollable content. */
  readonly header: ReactNode
  readonly children: ReactNode
}

/**
 * A panel that the user can drag up over the page. The same drag can first expand the panel and then scroll its content: a positive
 * position is the panel's distance from the top, and a negative one is the scroll offset of the content.
 */
export function DraggableSheet({
  expanded,
  onExpandedChange,
  collapsedOffset,
  scroller,
  onScroll,
  header,
  children,
}: Props) {
  const panel = useRef<HTMLDivElement>(null)
  const isDragging = useRef(false)
  const targetOffset = expanded ? 0 : collapsedOffset

  useLayoutEffect(() => {
    if (panel.current && targetOffset !== undefined && !isDragging.current)
      panel.current.style.transform = `translateY(${targetOffset}px)`
  }, [targetOffset])

  const onMove = useEffectEvent((position: number) => {
    if (!panel.current || !scroller.current) return
    const maxOffset = panel.current.offsetHeight - minVisibleHeight
    const offset = Math.min(Math.max(position, 0), maxOffset)
    panel.current.style.transform = `translateY(${offset}px)`
    scroller.current.scrollTop = Math.max(-position, 0)
    const expands = offset < maxOffset * 0.1
    if (expands !== expanded) onExpandedChange(expands)
  })
  const onEnd = useEffectEvent((position: number, speed: number) => {
    isDragging.current = false
    if (!panel.current || !scroller.current || collapsedOffset === undefined) return
    const expands = position <= 0 || (Math.abs(speed) > 0.3 ? speed < 0 : position < collapsedOffset / 2)
    delete panel.current.dataset.dragging
    panel.current.style.transform = `translateY(${expands ? 0 : collapsedOffset}px)`
    // The content can only be scrolled after the panel has rendered as expanded.
    flushSync(() => onExpandedChange(expands))
    if (position < 0 && speed < -0.1) scroller.current.scrollBy({ top: -speed * 400, behavior: 'smooth' })
  })
  const onWheel = useEffectEvent((event: WheelEvent) => {
    const expands = !expanded && event.deltaY > 0
    const collapses = expanded && event.deltaY < 0 && scroller.current?.scrollTop === 0
    if (expands || collapses) onExpandedChange(expands)
  })

  useEffect(() => {
    const element = panel.current
    if (!element) return
    return observeDrag(element, {
      getPosition: () => offsetOf(element) || -(scroller.current?.scrollTop ?? 0),
      onStart() {
        isDragging.current = true
        element.style.transform = `translateY(${offsetOf(element)}px)`
        element.dataset.dragging = ''
      },
      onMove,
      onEnd,
    })
  }, [scroller])
  useEffect(() => {
    const element = panel.current
    element?.addEventListener('wheel', onWheel, { passive: true })
    return () => element?.removeEventListener('wheel', onWheel)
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

/** Returns the panel's current distance from the top of the screen in pixels, also during a transition. */
const offsetOf = (panel: HTMLElement) => Math.round(new DOMMatrix(getComputedStyle(panel).transform).f)

/** The smallest visible height of the panel, in pixels. */
export const minVisibleHeight = 152
