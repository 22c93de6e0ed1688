// The test runner shows the tested page in an iframe, and sometimes moves the focus to its own document. The page would then receive no keys,
// and wouldn't focus its headings. This file returns the focus to the element that has lost it.
document.addEventListener('focusout', ({ target }) => target instanceof HTMLElement && restoreFocus(target))
window.addEventListener('blur', () => restoreFocus(window))
restoreFocus(window)

function restoreFocus(target: HTMLElement | Window) {
  setTimeout(() => {
    if (!document.hasFocus()) target.focus()
  })
}
