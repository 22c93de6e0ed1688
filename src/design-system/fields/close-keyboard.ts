import type { KeyboardEvent } from 'react'

/** Closes the on-screen keyboard. Its text field loses the focus to its label, so that screen readers keep their place. */
export function closeKeyboard() {
  const field = document.activeElement
  if (field instanceof HTMLElement && opensKeyboard(field)) focusWithoutKeyboard(field)
}

/** Closes the on-screen keyboard when the user presses Enter, so that the content below the field becomes visible. */
export const closeKeyboardOnEnter = ({ key }: KeyboardEvent) => key === 'Enter' && closeKeyboard()

/** Focuses a control, heading or text, or the label of a text field. Only controls have a focus ring, and only for users of keyboards. */
export function focusWithoutKeyboard(target: HTMLElement, focusVisible = false) {
  const element = opensKeyboard(target) ? target.labels?.[0] : target
  if (!element) return target.blur()
  const isControl = element.tabIndex >= 0
  if (!isControl) {
    element.tabIndex = -1
    element.addEventListener('blur', () => element.removeAttribute('tabindex'), { once: true })
  }
  const hasRing = isControl && focusVisible
  element.focus({ preventScroll: true, focusVisible: hasRing ? undefined : false })
  if (hasRing || !element.matches(':focus-visible')) return
  // Older browsers ignore `focusVisible: false`, so a style hides the focus ring.
  element.style.outline = 'none'
  element.addEventListener('blur', () => element.style.removeProperty('outline'), { once: true })
}

export const opensKeyboard = (element: HTMLElement): element is HTMLInputElement | HTMLTextAreaElement =>
  element.matches('textarea, input:not([type="radio"], [type="checkbox"], [type="range"])')
