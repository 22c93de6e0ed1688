import { Children, type ReactNode, useLayoutEffect, useRef } from 'react'
import styles from './tab-pages.module.css'

interface TabPagesProps {
  /** One page per tab. */
  children: ReactNode
  selected: number
  /** Called when the user has swiped to another page. */
  onSelect: (index: number) => void
  /** Makes the pages fill the available height, and scroll independently of each other. */
  fillHeight?: boolean
}

/** The content of the tabs of a `TabBar`. The user can swipe from tab to tab. */
export function TabPages({ children, selected, onSelect, fillHeight = false }: TabPagesProps) {
  const strip = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    strip.current?.scrollTo({ left: selected * strip.current.clientWidth, behavior: 'smooth' })
  }, [selected])

  const selectVisiblePage = ({ scrollLeft, clientWidth }: Element) => onSelect(Math.round(scrollLeft / clientWidth))
  const scrollEndTimer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const selectAfterScrolling = (strip: Element) => {
    clearTimeout(scrollEndTimer.current)
    scrollEndTimer.current = setTimeout(() => strip.checkVisibility() && selectVisiblePage(strip), 150)
  }

  return (
    <div
      ref={strip}
      className={styles.strip}
      data-fill-height={fillHeight || undefined}
      onScrollEnd={({ currentTarget }) => selectVisiblePage(currentTarget)}
      onScroll={'onscrollend' in window ? undefined : ({ currentTarget }) => selectAfterScrolling(currentTarget)}
    >
      {Children.map(children, (page, index) => (
        // `inert` prevents the focus from moving into pages that aren't visible.
        <div
          role="tabpanel"
          // biome-ignore lint/a11y/noNoninteractiveTabindex: keyboard users must be able to scroll this element
          tabIndex={0}
          className={styles.page}
          inert={index !== selected}
        >
          {page}
        </div>
      ))}
    </div>
  )
}
