/** Creates a ref callback that sets `--progress` on a header, from 0 to 1 while the page scrolls. */
export const trackScrollProgress =
  (getScrollDistance: (expandedHeight: number) => number) => (header: HTMLElement | null) => {
    const content = header?.firstElementChild
    const scroller = header && findScroller(header)
    if (!content || !scroller) return
    // When a hidden page reappears, its header may be collapsed and can't be measured, so reuse the previous height.
    let expandedHeight = Number.parseFloat(header.style.getPropertyValue('--expandedHeight')) || 0

    const setProgress = (progress: number) => {
      header.style.setProperty('--progress', `${progress}`)
      header.dataset.tenth = `${Math.floor(progress * 10)}`
    }
    const update = () => {
      const isSticky = getComputedStyle(header).position === 'sticky' // on very short screens, the header scrolls away
      const progress = isSticky ? scroller.scrollTop / getScrollDistance(expandedHeight) || 0 : 0
      setProgress(Math.min(Math.max(progress, 0), 1))
    }
    const measure = () => {
      if (scroller.scrollTop > 0 && expandedHeight) return update()
      setProgress(0) // only an expanded header has its full height
      expandedHeight = content.getBoundingClientRect().height
      header.style.setProperty('--expandedHeight', `${expandedHeight}px`)
      update()
    }

    measure()
    const resizeObserver = new ResizeObserver(measure)
    resizeObserver.observe(content)
    resizeObserver.observe(scroller)
    const scrollTarget = scroller === document.scrollingElement ? document : scroller
    scrollTarget.addEventListener('scroll', update, { passive: true })
    return () => {
      resizeObserver.disconnect()
      scrollTarget.removeEventListener('scroll', update)
    }
  }

function findScroller(element: HTMLElement): Element | null {
  for (let parent = element.parentElement; parent; parent = parent.parentElement) {
    if (/auto|scroll/.test(getComputedStyle(parent).overflowY)) return parent
  }
  return document.scrollingElement
}
