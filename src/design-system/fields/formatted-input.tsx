import { type ComponentProps, useRef, useState } from 'react'

export interface EditedText {
  readonly text: string
  readonly caret: number
}

export interface Edit extends EditedText {
  /** Start index of the text that was pasted or autofilled instead of typed. */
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
  /**
   * Text that the keyboard is still composing. It is shown unformatted, because the keyboard would repeat the text if the input changed it.
   */
  const [composed, setComposed] = useState<{ typed: string; text: string }>()
  // The parent component has set another text, for example an empty one.
  if (composed && composed.text !== value) setComposed(undefined)
  const selectionAtPaste = useRef(0)

  const handleEdit = (field: HTMLInputElement, event: Event) => {
    const typed = { text: field.value, caret: field.selectionStart ?? field.value.length }
    const { text, caret } = format({
      ...typed,
      pasteStart: findPasteStart(event, typed.caret, selectionAtPaste.current),
    })
    if (event instanceof InputEvent && event.isComposing) setComposed({ typed: field.value, text })
    else {
      // Update the input here, because React would move the caret to the end.
      field.value = text
      const position = text === value && isForwardDeletion(event) ? caret + 1 : caret
      field.setSelectionRange(position, position)
      setComposed(undefined)
    }
    if (text !== value) onChange(text)
  }

  return (
    <input
      autoComplete="off"
      {...input}
      value={composed?.typed ?? value}
      onChange={({ target, nativeEvent }) => handleEdit(target, nativeEvent)}
      onPaste={({ currentTarget }) => {
        selectionAtPaste.current = currentTarget.selectionStart ?? 0
      }}
      onCompositionEnd={({ currentTarget, nativeEvent }) => handleEdit(currentTarget, nativeEvent)}
    />
  )
}

/** Returns the start index of pasted text. That includes suggestions of the keyboard and autofill. */
function findPasteStart(event: Event, caret: number, selectionAtPaste: number) {
  if (!(event instanceof InputEvent)) return event.type === 'input' ? 0 : undefined
  if (event.inputType === 'insertFromPaste') return selectionAtPaste
  const { length } = event.data ?? ''
  return length > 1 && !event.isComposing ? caret - length : undefined
}

/** True if the user has pressed Delete. On a separator, the key only moves the caret, because separators are added again. */
const isForwardDeletion = (event: Event) => event instanceof InputEvent && event.inputType === 'deleteContentForward'
