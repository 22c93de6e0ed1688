import { type FocusEvent, useEffect, useRef } from 'react'
import type { LastFocus, Page } from './page'

/**
 * Moves the focus to the heading of a new page, or back to the last focused element when a page is visible again. Helps users of keyboards
 * and screen readers.
 */
export function usePageFocus(page: Page, acceptsFocus: boolean) {
  const ref = useRef<HTMLDivElement>(null)

  useEffect(() => {
    const container = ref.current
    if (!acceptsFocus || !container) return
    let needsFocus = true

    const updateFocus = () => {
      needsFocus ||= page.lastFocus?.element.isConnected === false
      if (!needsFocus || isFocusOutsideFrame()) return
      const hasFocus = () => container.contains(document.activeElement)
      if (!hasFocus()) restoreFocus(page.lastFocus, container)
      if (!hasFocus()) focusHeading(container.querySelector<HTMLElement>('h1, h2, [role="heading"]'))
      needsFocus = !hasFocus()
    }

    // Updates the focus when the browser is idle, so that it doesn't delay rendering.
    let idleCallback = requestIdleCallback(updateFocus)
    const scheduleUpdate = () => {
      cancelIdleCallback(idleCallback)
      idleCallback = requestIdleCallback(updateFocus)
    }
    const observer = new MutationObserver(scheduleUpdate)
    observer.observe(container, { childList: true, subtree: true })
    window.addEventListener('focus', scheduleUpdate)
    return () => {
      cancelIdleCallback(idleCallback)
      observer.disconnect()
      window.removeEventListener('focus', scheduleUpdate)
    }
  }, [page, acceptsFocus])

  const onFocus = ({ target }: FocusEvent<HTMLElement>) => {
    // The browser restores the focus itself when a dialog closes.
    if (target.closest('dialog')) return
    page.lastFocus = { element: target, name: nameOf(target), focusVisible: target.matches(':focus-visible') }
  }
  return { ref, onFocus }
}

/** Restores the focus to the last focused element, or to the one that has replaced it after a refetch. */
function restoreFocus(lastFocus: LastFocus | undefined, container: HTMLElement) {
  if (!lastFocus) return
  const buttons = [...container.querySelectorAll<HTMLElement>('button, a')]
  const element = lastFocus.element.isConnected
    ? lastFocus.element
    : buttons.find(button => nameOf(button) === lastFocus.name)
  if (!element || opensKeyboard(element)) return
  element.focus({ preventScroll: true, focusVisible: lastFocus.focusVisible ? undefined : false })
  if (lastFocus.focusVisible || !element.matches(':focus-visible')) return
  // Older browsers ignore `focusVisible: false`, so a style hides the focus ring.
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

const isFocusOutsideFrame = () => window.parent !== window && !document.hasFocus()
