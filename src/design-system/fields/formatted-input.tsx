import { type ComponentProps, useState } from 'react'

export interface EditedText {
  readonly text: string
  readonly caret: number
}

export interface FormattedInputProps extends Omit<ComponentProps<'input'>, 'value' | 'onChange' | 'onCompositionEnd'> {
  value: string
  /** What becomes of an edit. */
  format: (edited: EditedText & { readonly pasted: boolean }) => EditedText
  onChange: (text: string) => void
}

/** A bare input that keeps its text in a form while it is edited. */
export function FormattedInput({ value, format, onChange, ...input }: FormattedInputProps) {
  /** What a keyboard is still composing. It would type everything again if the field were rewritten under it. */
  const [composed, setComposed] = useState<string>()

  const edit = (field: HTMLInputElement, event: Event) => {
    const edited = { text: field.value, caret: field.selectionStart ?? field.value.length, pasted: isPasted(event) }
    const { text, caret } = format(edited)
    if (event instanceof InputEvent && event.isComposing) setComposed(field.value)
    else {
      // Written here, before React compares: it would put the caret at the end.
      field.value = text
      const place = text === value && isForwardDeletion(event) ? caret + 1 : caret
      field.setSelectionRange(place, place)
      setComposed(undefined)
    }
    if (text !== value) onChange(text)
  }

  return (
    <input
      autoComplete="off"
      {...input}
      value={composed ?? value}
      onChange={({ target, nativeEvent }) => edit(target, nativeEvent)}
      onCompositionEnd={({ currentTarget, nativeEvent }) => edit(currentTarget, nativeEvent)}
    />
  )
}

/** Also what a keyboard offers from the clipboard, and what the browser fills in. */
const isPasted = (event: Event) =>
  event instanceof InputEvent
    ? event.inputType.startsWith('insertFrom') || (!event.isComposing && (event.data ?? '').length > 1)
    : event.type === 'input'

/** Deleting a separator forwards changes nothing, so the caret steps over it. */
const isForwardDeletion = (event: Event) => event instanceof InputEvent && event.inputType === 'deleteContentForward'
