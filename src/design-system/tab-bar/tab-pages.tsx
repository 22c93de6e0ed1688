import { Children, type ReactNode, useLayoutEffect, useRef } from 'react'
import styles from './tab-pages.module.css'

interface TabPagesProps {
  /** One child a tab. */
  children: ReactNode
  selected: number
  /** A page was swiped in. */
  onSelect: (index: number) => void
  /** The pages are as high as there is room, and each scrolls by itself. */
  tall?: boolean
}

/** What the tabs of a `TabBar` show, side by side: a swipe goes from one to the next. */
export function TabPages({ children, selected, onSelect, tall = false }: TabPagesProps) {
  const strip = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    strip.current?.scrollTo({ left: selected * strip.current.clientWidth, behavior: 'smooth' })
  }, [selected])

  const arrive = ({ scrollLeft, clientWidth }: Element) => onSelect(Math.round(scrollLeft / clientWidth))
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined)
  const waitForRest = (strip: Element) => {
    clearTimeout(rest.current)
    rest.current = setTimeout(() => strip.checkVisibility() && arrive(strip), 150)
  }

  return (
    <div
      ref={strip}
      className={styles.strip}
      data-tall={tall || undefined}
      onScrollEnd={({ currentTarget }) => arrive(currentTarget)}
      // Older WebViews don't say when a scroll has ended.
      onScroll={'onscrollend' in window ? undefined : ({ currentTarget }) => waitForRest(currentTarget)}
    >
      {Children.map(children, (page, index) => (
        // What isn't seen can't be reached by keyboard either.
        <div
          role="tabpanel"
          // biome-ignore lint/a11y/noNoninteractiveTabindex: what scrolls must be reached by keyboard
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
