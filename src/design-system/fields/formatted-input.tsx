import { type ComponentProps, useRef, useState } from 'react'

export interface EditedText {
  readonly text: string
  readonly caret: number
}

export interface Edit extends EditedText {
  /** Start index of a text that was pasted or autofilled. Undefined if the user has typed. */
  readonly pasteStart?: number
}

export interface FormattedInputProps extends Omit<ComponentProps<'input'>, 'value' | 'onChange' | 'onCompositionEnd'> {
  value: string
  /** Returns the text and the caret position to show after an edit. */
  format: (edit: Edit) => EditedText
  onChange: (text: string) => void
}

/** An unstyled input that formats its text after each edit. */
export function FormattedInput({ value, format, onChange, ...input }: FormattedInputProps) {
  /** The text during an IME composition. It isn't formatted yet, because some keyboards would then insert the text twice. */
  const [composition, setComposition] = useState<{ typed: string; formatted: string }>()
  // Discard the composition if the parent component has changed the value, for example to clear the field.
  if (composition && composition.formatted !== value) setComposition(undefined)
  const selectionAtPaste = useRef(0)

  const handleEdit = (field: HTMLInputElement, event: Event) => {
    const typed = { text: field.value, caret: field.selectionStart ?? field.value.length }
    const { text, caret } = format({
      ...typed,
      pasteStart: findPasteStart(event, typed.caret, selectionAtPaste.current),
    })
    if (event instanceof InputEvent && event.isComposing) setComposition({ typed: field.value, formatted: text })
    else {
      // Update the input here, because React would move the caret to the end.
      field.value = text
      // The Delete key can't remove a thousands separator, so move the caret past it.
      const position = text === value && isForwardDeletion(event) ? caret + 1 : caret
      field.setSelectionRange(position, position)
      setComposition(undefined)
    }
    if (text !== value) onChange(text)
  }

  return (
    <input
      autoComplete="off"
      {...input}
      value={composition?.typed ?? value}
      onChange={({ target, nativeEvent }) => handleEdit(target, nativeEvent)}
      onPaste={({ currentTarget }) => {
        selectionAtPaste.current = currentTarget.selectionStart ?? 0
      }}
      onCompositionEnd={({ currentTarget, nativeEvent }) => handleEdit(currentTarget, nativeEvent)}
    />
  )
}

/** Returns the start index of a text that was pasted, autofilled or suggested by the keyboard, and undefined for typed text. */
function findPasteStart(event: Event, caret: number, selectionAtPaste: number) {
  if (!(event instanceof InputEvent)) return event.type === 'input' ? 0 : undefined // autofill replaces the whole text
  if (event.inputType === 'insertFromPaste') return selectionAtPaste
  const { length } = event.data ?? ''
  return length > 1 && !event.isComposing ? caret - length : undefined
}

/** True for the Delete key, false for Backspace. */
const isForwardDeletion = (event: Event) => event instanceof InputEvent && event.inputType === 'deleteContentForward'
