import { type FocusEvent, useEffect, useRef } from 'react'
import type { Page } from './page'

/** Where the focus was on a page. */
export interface LastFocus {
  readonly element: HTMLElement
  readonly name: string
  readonly hasRing: boolean
}

/**
 * Whoever reads with keys or a screen reader begins at the heading of a new page, and goes on where they were on one that is seen again.
 * Others notice nothing: neither the page moves nor the phone's keyboard.
 */
export function usePageFocus(page: Page, isSeen: boolean) {
  const ref = useRef<HTMLDivElement>(null)

  useEffect(() => {
    const place = ref.current
    if (!isSeen || !place) return
    let isLost = true

    const look = () => {
      isLost ||= page.lastFocus?.element.isConnected === false
      if (!isLost || isBusyElsewhere()) return
      const hasFocus = () => place.contains(document.activeElement)
      if (!hasFocus()) restoreFocus(page.lastFocus, place)
      if (!hasFocus()) focusHeading(place.querySelector<HTMLElement>('h1, h2, [role="heading"]'))
      isLost = !hasFocus()
    }

    // Only when there is time for it: nothing that is drawn waits.
    let idle = requestIdleCallback(look)
    const lookSoon = () => {
      cancelIdleCallback(idle)
      idle = requestIdleCallback(look)
    }
    const changes = new MutationObserver(lookSoon)
    changes.observe(place, { childList: true, subtree: true })
    window.addEventListener('focus', lookSoon)
    return () => {
      cancelIdleCallback(idle)
      changes.disconnect()
      window.removeEventListener('focus', lookSoon)
    }
  }, [page, isSeen])

  const onFocus = ({ target }: FocusEvent<HTMLElement>) => {
    // A sheet gives the focus back by itself.
    if (target.closest('dialog')) return
    page.lastFocus = { element: target, name: nameOf(target), hasRing: target.matches(':focus-visible') }
  }
  return { ref, onFocus }
}

/** What was read anew may stand there as another element of the same name. */
function restoreFocus(spot: LastFocus | undefined, place: HTMLElement) {
  if (!spot) return
  const buttons = [...place.querySelectorAll<HTMLElement>('button, a')]
  const element = spot.element.isConnected ? spot.element : buttons.find(button => nameOf(button) === spot.name)
  if (!element || opensKeyboard(element)) return
  element.focus({ preventScroll: true, focusVisible: spot.hasRing ? undefined : false })
  if (spot.hasRing || !element.matches(':focus-visible')) return
  // Older browsers don't know `focusVisible`.
  element.style.outline = 'none'
  element.addEventListener('blur', () => element.style.removeProperty('outline'), { once: true })
}

const nameOf = (element: HTMLElement) => element.ariaLabel ?? element.textContent

const opensKeyboard = (element: HTMLElement) =>
  element.matches('textarea, input:not([type="radio"], [type="checkbox"], [type="range"])')

function focusHeading(heading: HTMLElement | null) {
  if (!heading) return
  heading.tabIndex = -1
  heading.addEventListener('blur', () => heading.removeAttribute('tabindex'), { once: true })
  heading.focus({ preventScroll: true })
}

/** The page around the module's frame has the focus. */
const isBusyElsewhere = () => window.parent !== window && !document.hasFocus()
