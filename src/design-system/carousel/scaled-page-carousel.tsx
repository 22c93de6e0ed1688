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
  /** One element per page. */
  children: ReactNode
  /** Accessible name, such as "Cards". */
  label: string
  /** Width of a page as a fraction of the carousel, from 0 to 1. */
  pageWidth?: number
  initialPage?: number
  /** Shows all pages in the same size, instead of enlarging the current page. */
  flat?: boolean
  /** Duration of the slide animation in seconds. If set, the carousel moves to the next page automatically. */
  slideDuration?: number
  onPageChange?: (page: number) => void
}

/** A carousel in which the current page is larger than the others. */
export function ScaledPageCarousel({
  children,
  label,
  pageWidth = 1,
  initialPage = 0,
  flat = false,
  slideDuration = 0,
  onPageChange,
}: ScaledPageCarouselProps) {
  const strip = useRef<HTMLDivElement>(null)
  const [current, setCurrent] = useState(initialPage)

  const restoreScroll = useEffectEvent(() => {
    const element = strip.current
    // Skip this for the first page, because reading `clientWidth` forces a slow layout.
    if (element && current > 0) element.scrollLeft = current * pageWidth * element.clientWidth
  })
  useLayoutEffect(() => restoreScroll(), [])

  const pages = Children.count(children)
  useEffect(() => {
    const element = strip.current
    if (!element || slideDuration <= 0 || pages < 2 || matchMedia('(prefers-reduced-motion: reduce)').matches) return
    let page = 0
    const timer = setInterval(() => {
      page = (page + 1) % pages
      scrollWithDuration(element, page * pageWidth * element.clientWidth, slideDuration)
    }, 2000 * slideDuration) // the pause after an animation is as long as the animation
    return () => clearInterval(timer)
  }, [slideDuration, pages, pageWidth])

  function handleScroll({ currentTarget: { scrollLeft, clientWidth } }: UIEvent) {
    const page = Math.round(scrollLeft / (pageWidth * clientWidth))
    if (page === current) return
    setCurrent(page)
    onPageChange?.(page)
  }

  return (
    <section
      ref={strip}
      className={flat ? styles.flat : styles.scaled}
      // biome-ignore lint/a11y/noNoninteractiveTabindex: keyboard users must be able to scroll this element
      tabIndex={0}
      aria-label={label}
      onScroll={handleScroll}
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

/** Scrolls at once, and then animates the pages from their old position. Native smooth scrolling has no option for the duration. */
function scrollWithDuration(strip: Element, left: number, seconds: number) {
  const previousLeft = strip.scrollLeft
  strip.scrollLeft = left
  const translate = [`${strip.scrollLeft - previousLeft}px`, '0px']
  for (const { firstElementChild: content } of strip.children)
    content?.animate({ translate }, { duration: 1000 * seconds, easing: 'ease-in' })
}
