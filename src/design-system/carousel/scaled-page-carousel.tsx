import { Children, type ReactNode, type UIEvent, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import styles from './scaled-page-carousel.module.css'

interface ScaledPageCarouselProps {
  /** One child a page. */
  children: ReactNode
  /** What the pages are, for screen readers. */
  label: string
  /** A page's share of the width. */
  pageWidth?: number
  initialPage?: number
  onPage?: (page: number) => void
}

/** Pages side by side; the one in the middle stands out. */
export function ScaledPageCarousel({
  children,
  label,
  pageWidth = 1,
  initialPage = 0,
  onPage,
}: ScaledPageCarouselProps) {
  const strip = useRef<HTMLDivElement>(null)
  const [current, setCurrent] = useState(initialPage)

  const stand = useEffectEvent(() => {
    const element = strip.current
    if (element) element.scrollLeft = current * pageWidth * element.clientWidth
  })
  useLayoutEffect(() => stand(), [])

  function follow({ currentTarget: { scrollLeft, clientWidth } }: UIEvent) {
    const page = Math.round(scrollLeft / (pageWidth * clientWidth))
    if (page === current) return
    setCurrent(page)
    onPage?.(page)
  }

  return (
    <section
      ref={strip}
      className={styles.strip}
      // biome-ignore lint/a11y/noNoninteractiveTabindex: what scrolls must be reached by keyboard
      tabIndex={0}
      aria-label={label}
      onScroll={follow}
      style={{ '--page': `${pageWidth * 100}%` }}
    >
      {Children.map(children, (page, index) => (
        <div className={styles.page} data-current={index === current || undefined}>
          {page}
        </div>
      ))}
    </section>
  )
}
