import { type FocusEvent, useEffect, useRef } from 'react'
import { focusWithoutKeyboard } from '../../design-system/fields/close-keyboard'
import { findHeading, LastFocus } from './last-focus'
import type { Page } from './page'

/**
 * Moves the focus to the heading of a new page, or back to the last focused element when a page is visible again. If the focused element
 * disappears, moves the focus to the content that has replaced it. Helps users of keyboards and screen readers.
 */
export function usePageFocus(page: Page, acceptsFocus: boolean) {
  const ref = useRef<HTMLDivElement>(null)
  const lastFocusInSheet = useRef<LastFocus>(undefined)

  useEffect(() => {
    const pageElement = ref.current
    if (!acceptsFocus || !pageElement) return
    let needsFocus = true

    const getLastFocus = () =>
      lastFocusInSheet.current?.sheet?.matches(':modal') ? lastFocusInSheet.current : page.lastFocus

    const updateFocus = () => {
      if (!needsFocus || isFocusOutsideFrame()) return
      const lastFocus = getLastFocus()
      const container = lastFocus?.sheet ?? pageElement
      const hasFocus = () => container.contains(document.activeElement)
      if (lastFocus && (lastFocus.isLost || !hasFocus())) {
        const element = lastFocus.findElement(container)
        if (element === 'loading') return
        if (element) focusWithoutKeyboard(element, lastFocus.focusVisible)
      }
      const heading = findHeading(container)
      if (heading && !hasFocus()) focusWithoutKeyboard(heading)
      needsFocus = !hasFocus()
    }

    // Updates the focus when the browser is idle, so that it doesn't delay rendering.
    let idleCallback = requestIdleCallback(updateFocus)
    const scheduleUpdate = () => {
      cancelIdleCallback(idleCallback)
      idleCallback = requestIdleCallback(updateFocus)
    }
    const observer = new MutationObserver(mutations => {
      for (const lastFocus of [page.lastFocus, lastFocusInSheet.current])
        lastFocus?.trackPosition(pageElement, mutations)
      // When a sheet closes, the browser returns the focus only to controls.
      const isSheetClosed = lastFocusInSheet.current?.sheet?.isConnected === false
      if (isSheetClosed) lastFocusInSheet.current = undefined
      needsFocus ||= isSheetClosed || getLastFocus()?.isLost === true
      scheduleUpdate()
    })
    observer.observe(pageElement, { childList: true, subtree: true, attributeFilter: ['inert', 'disabled'] })
    window.addEventListener('focus', scheduleUpdate)
    return () => {
      cancelIdleCallback(idleCallback)
      observer.disconnect()
      window.removeEventListener('focus', scheduleUpdate)
    }
  }, [page, acceptsFocus])

  const onFocus = ({ target }: FocusEvent<HTMLElement>) => {
    const lastFocus = new LastFocus(target)
    if (lastFocus.sheet) lastFocusInSheet.current = lastFocus
    else page.lastFocus = lastFocus
  }
  return { ref, onFocus }
}

const isFocusOutsideFrame = () => window.parent !== window && !document.hasFocus()
