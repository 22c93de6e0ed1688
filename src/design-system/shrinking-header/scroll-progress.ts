/**
 * A header that shrinks while its page scrolls, described in CSS alone: its element learns the way scrolled as
 * `--progress`, from 0 to 1, and as `data-tenth`, its full tenths. `--extent` is the content's height at rest, the room
 * that the header keeps in the page, so that nothing below it jumps.
 */
export const trackScrollProgress = (travelOf: (extent: number) => number) => (header: HTMLElement | null) => {
  const content = header?.firstElementChild
  const scroller = header && scrollerOf(header)
  if (!content || !scroller) return
  // Known already where its page was covered meanwhile: the header may stand there shrunk.
  let extent = Number.parseFloat(header.style.getPropertyValue('--extent')) || 0

  const show = (progress: number) => {
    header.style.setProperty('--progress', `${progress}`)
    header.dataset.tenth = `${Math.floor(progress * 10)}`
  }
  const update = () => show(Math.min(Math.max(scroller.scrollTop / travelOf(extent) || 0, 0), 1))
  const measure = () => {
    if (scroller.scrollTop > 0 && extent) return
    show(0) // a page that is uncovered again may stand scrolled
    extent = content.getBoundingClientRect().height
    header.style.setProperty('--extent', `${extent}px`)
    update()
  }

  measure()
  const sizes = new ResizeObserver(measure)
  sizes.observe(content)
  const scrolled = scroller === document.scrollingElement ? document : scroller
  scrolled.addEventListener('scroll', update, { passive: true })
  return () => {
    sizes.disconnect()
    scrolled.removeEventListener('scroll', update)
  }
}

function scrollerOf(element: HTMLElement): Element | null {
  for (let parent = element.parentElement; parent; parent = parent.parentElement) {
    if (/auto|scroll/.test(getComputedStyle(parent).overflowY)) return parent
  }
  return document.scrollingElement
}
