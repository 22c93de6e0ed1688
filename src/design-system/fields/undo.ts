/** Undoes edits only in the field that has the focus. The browser would continue with earlier fields, such as an account number. */
export function keepOtherFields(event: InputEvent) {
  if (event.inputType.startsWith('history') && event.target !== document.activeElement) event.preventDefault()
}
