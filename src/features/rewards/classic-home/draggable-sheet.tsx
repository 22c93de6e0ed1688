import { type ReactNode, type RefObject, useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react'
import { flushSync } from 'react-dom'
import styles from './draggable-sheet.module.css'
import { observeDrag } from './observe-drag'

interface Props {
  /** True if the sheet fills the screen. */
  readonly expanded: boolean
  readonly onExpandedChange: (expanded: boolean) => void
  /** Distance from the top of the screen to the collapsed sheet, in pixels. */
  readonly collapsedOffset: number | undefined
  readonly scroller: RefObject<HTMLDivElement | null>
  readonly onScroll: () => void
  /** Rendered above the scrollable content. */
  readonly header: ReactNode
  readonly children: ReactNode
}

/** A bottom sheet. One drag can first expand the sheet and then scroll its content. */
export function DraggableSheet({
  expanded,
  onExpandedChange,
  collapsedOffset,
  scroller,
  onScroll,
  header,
  children,
}: Props) {
  const sheet = useRef<HTMLDivElement>(null)
  const isDragging = useRef(false)
  const targetOffset = expanded ? 0 : collapsedOffset

  useLayoutEffect(() => {
    if (sheet.current && targetOffset !== undefined && !isDragging.current)
      sheet.current.style.transform = `translateY(${targetOffset}px)`
  }, [targetOffset])

  const onMove = useEffectEvent((position: number) => {
    if (!sheet.current || !scroller.current) return
    const maxOffset = sheet.current.offsetHeight - minVisibleHeight
    const offset = Math.min(Math.max(position, 0), maxOffset)
    sheet.current.style.transform = `translateY(${offset}px)`
    scroller.current.scrollTop = Math.max(-position, 0)
    const expands = offset < maxOffset * 0.1
    if (expands !== expanded) onExpandedChange(expands)
  })
  const onEnd = useEffectEvent((position: number, speed: number) => {
    isDragging.current = false
    if (!sheet.current || !scroller.current || collapsedOffset === undefined) return
    const expands = position <= 0 || (Math.abs(speed) > 0.3 ? speed < 0 : position < collapsedOffset / 2)
    delete sheet.current.dataset.dragging
    sheet.current.style.transform = `translateY(${expands ? 0 : collapsedOffset}px)`
    // The content can't scroll until the sheet has rendered as expanded.
    flushSync(() => onExpandedChange(expands))
    if (position < 0 && speed < -0.1) scroller.current.scrollBy({ top: -speed * 400, behavior: 'smooth' })
  })
  const onWheel = useEffectEvent((event: WheelEvent) => {
    const expands = !expanded && event.deltaY > 0
    const collapses = expanded && event.deltaY < 0 && scroller.current?.scrollTop === 0
    if (expands || collapses) onExpandedChange(expands)
  })

  useEffect(() => {
    const element = sheet.current
    if (!element) return
    return observeDrag(element, {
      getPosition: () => getTranslateY(element) || -(scroller.current?.scrollTop ?? 0),
      onStart() {
        isDragging.current = true
        element.style.transform = `translateY(${getTranslateY(element)}px)`
        element.dataset.dragging = ''
      },
      onMove,
      onEnd,
    })
  }, [scroller])
  useEffect(() => {
    const element = sheet.current
    element?.addEventListener('wheel', onWheel, { passive: true })
    return () => element?.removeEventListener('wheel', onWheel)
  }, [])

  return (
    <div ref={sheet} className={styles.sheet} data-expanded={expanded || undefined}>
      <div className={styles.handle} />
      {header}
      <div ref={scroller} className={styles.content} onScroll={onScroll}>
        {children}
      </div>
    </div>
  )
}

/** Returns the current offset in pixels, even during a transition. */
const getTranslateY = (element: HTMLElement) => Math.round(new DOMMatrix(getComputedStyle(element).transform).f)

export const minVisibleHeight = 72
