/** Limits undo to the field that has the focus. The browser would continue with other fields, such as an account number. */
export function limitUndo(event: InputEvent) {
  if (event.inputType.startsWith('history') && event.target !== document.activeElement) event.preventDefault()
}
