import { type ComponentProps, useRef, useState } from 'react'

export interface EditedText {
  readonly text: string
  readonly caret: number
}

export interface Edit extends EditedText {
  /** Where the part begins that came as a whole, from wherever, and not key by key. */
  readonly pastedFrom?: number
}

export interface FormattedInputProps extends Omit<ComponentProps<'input'>, 'value' | 'onChange' | 'onCompositionEnd'> {
  value: string
  /** What becomes of an edit. */
  format: (edit: Edit) => EditedText
  onChange: (text: string) => void
}

/** A bare input that keeps its text in a form while it is edited. */
export function FormattedInput({ value, format, onChange, ...input }: FormattedInputProps) {
  /** What a keyboard is still composing. It would type everything again if the field were rewritten under it. */
  const [composed, setComposed] = useState<{ typed: string; text: string }>()
  // Another text than was made of it is the owner's own, such as none.
  if (composed && composed.text !== value) setComposed(undefined)
  const selectionAtPaste = useRef(0)

  const edit = (field: HTMLInputElement, event: Event) => {
    const typed = { text: field.value, caret: field.selectionStart ?? field.value.length }
    const { text, caret } = format({ ...typed, pastedFrom: pastedFrom(event, typed.caret, selectionAtPaste.current) })
    if (event instanceof InputEvent && event.isComposing) setComposed({ typed: field.value, text })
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
      value={composed?.typed ?? value}
      onChange={({ target, nativeEvent }) => edit(target, nativeEvent)}
      onPaste={({ currentTarget }) => {
        selectionAtPaste.current = currentTarget.selectionStart ?? 0
      }}
      onCompositionEnd={({ currentTarget, nativeEvent }) => edit(currentTarget, nativeEvent)}
    />
  )
}

/** Also what a keyboard offers from the clipboard, and what the browser fills in. */
function pastedFrom(event: Event, caret: number, selectionAtPaste: number) {
  if (!(event instanceof InputEvent)) return event.type === 'input' ? 0 : undefined
  if (event.inputType === 'insertFromPaste') return selectionAtPaste
  const { length } = event.data ?? ''
  return length > 1 && !event.isComposing ? caret - length : undefined
}

/** Deleting a separator forwards changes nothing, so the caret steps over it. */
const isForwardDeletion = (event: Event) => event instanceof InputEvent && event.inputType === 'deleteContentForward'
