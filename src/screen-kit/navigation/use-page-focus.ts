import { type FocusEvent, useEffect, useRef } from 'react'

/**
 * Whoever reads with keys or a screen reader begins at the heading of a new page, and goes on where they were on one that is seen again.
 * Others notice nothing: neither the page moves nor the phone's keyboard.
 */
export function usePageFocus(isSeen: boolean) {
  const place = useRef<HTMLDivElement>(null)
  const last = useRef<{ readonly element: HTMLElement; readonly hasRing: boolean }>(undefined)

  useEffect(() => {
    const page = place.current
    if (!isSeen || !page) return
    let isLost = true

    const look = () => {
      isLost ||= last.current?.element.isConnected === false
      if (!isLost || isBusyElsewhere()) return
      if (!page.contains(document.activeElement)) goOn()
      isLost = !page.contains(document.activeElement)
    }
    const goOn = () => {
      const { element, hasRing } = last.current ?? {}
      if (element?.isConnected && !opensKeyboard(element))
        element.focus({ preventScroll: true, focusVisible: hasRing ? undefined : false })
      if (!page.contains(document.activeElement)) beginAt(page.querySelector<HTMLElement>('h1, h2'))
    }

    // Only when there is time for it: nothing that is drawn waits.
    let idle = requestIdleCallback(look)
    const changes = new MutationObserver(() => {
      cancelIdleCallback(idle)
      idle = requestIdleCallback(look)
    })
    changes.observe(page, { childList: true, subtree: true })
    return () => {
      cancelIdleCallback(idle)
      changes.disconnect()
    }
  }, [isSeen])

  const onFocus = ({ target }: FocusEvent<HTMLElement>) => {
    // A sheet gives the focus back by itself.
    if (!target.closest('dialog')) last.current = { element: target, hasRing: target.matches(':focus-visible') }
  }
  return { ref: place, onFocus }
}

function beginAt(heading: HTMLElement | null) {
  if (!heading) return
  heading.tabIndex = -1
  heading.addEventListener('blur', () => heading.removeAttribute('tabindex'), { once: true })
  heading.focus({ preventScroll: true })
}

const opensKeyboard = (element: HTMLElement) =>
  element.matches('textarea, input:not([type="radio"], [type="checkbox"], [type="range"])')

/** The page around the module's frame has the focus. */
const isBusyElsewhere = () => window.parent !== window && !document.hasFocus()
