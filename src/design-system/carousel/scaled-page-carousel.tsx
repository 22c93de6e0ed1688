import {
  Children,
  type ReactNode,
  type UIEvent,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import styles from './scaled-page-carousel.module.css'

interface ScaledPageCarouselProps {
  /** One child a page. */
  children: ReactNode
  /** What the pages are, for screen readers. */
  label: string
  /** A page's share of the width. */
  pageWidth?: number
  initialPage?: number
  /** All pages have the same size. */
  flat?: boolean
  /** It goes on by itself: a page takes so many seconds to come, and stands as long. Without it, only the user turns pages. */
  slideDuration?: number
  onPage?: (page: number) => void
}

/** Pages side by side; the one in the middle stands out. */
export function ScaledPageCarousel({
  children,
  label,
  pageWidth = 1,
  initialPage = 0,
  flat = false,
  slideDuration: slideSeconds = 0,
  onPage,
}: ScaledPageCarouselProps) {
  const strip = useRef<HTMLDivElement>(null)
  const [current, setCurrent] = useState(initialPage)

  const stand = useEffectEvent(() => {
    const element = strip.current
    // At the first page there is nothing to do, and asking for the width would cost a layout.
    if (element && current > 0) element.scrollLeft = current * pageWidth * element.clientWidth
  })
  useLayoutEffect(() => stand(), [])

  const pages = Children.count(children)
  useEffect(() => {
    const element = strip.current
    if (!element || slideSeconds <= 0 || pages < 2 || matchMedia('(prefers-reduced-motion: reduce)').matches) return
    let page = 0
    const timer = setInterval(() => {
      page = (page + 1) % pages
      slideTo(element, page * pageWidth * element.clientWidth, slideSeconds)
    }, 2000 * slideSeconds)
    return () => clearInterval(timer)
  }, [slideSeconds, pages, pageWidth])

  function follow({ currentTarget: { scrollLeft, clientWidth } }: UIEvent) {
    const page = Math.round(scrollLeft / (pageWidth * clientWidth))
    if (page === current) return
    setCurrent(page)
    onPage?.(page)
  }

  return (
    <section
      ref={strip}
      className={flat ? styles.flat : styles.scaled}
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

/** Scrolling can't be given a duration: the pages are in their new place at once, and what they hold moves there. */
function slideTo(strip: Element, left: number, seconds: number) {
  const before = strip.scrollLeft
  strip.scrollLeft = left
  const translate = [`${strip.scrollLeft - before}px`, '0px']
  for (const { firstElementChild: held } of strip.children)
    held?.animate({ translate }, { duration: 1000 * seconds, easing: 'ease-in' })
}
