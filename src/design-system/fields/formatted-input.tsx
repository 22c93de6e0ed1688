import { type ComponentProps, useRef, useState } from 'react'

export interface EditedText {
  readonly text: string
  readonly caret: number
  /** The text as the user has typed it, if the formatted text doesn't contain all information for the next edit. */
  readonly typed?: string
}

export interface Edit {
  readonly text: string
  readonly caret: number
  /** Start index of the inserted text, which ends at the caret. Equal to `caret` if the user has only deleted text. */
  readonly start: number
  /** The formatted text before the edit. During an IME composition, the text before the composition. */
  readonly previous: EditedText
  /** The last valid result of the same composition. */
  readonly composed?: EditedText
}

export interface FormattedInputProps
  extends Omit<ComponentProps<'input'>, 'value' | 'onChange' | 'onCompositionEnd' | 'onBlur'> {
  value: string
  /** Returns the text and the caret position to show after an edit. */
  format: (edit: Edit) => EditedText
  onChange: (text: string, isPasted: boolean) => void
}

/** The text during an IME composition. It isn't formatted yet, because some keyboards would then insert the text twice. */
interface Composition {
  readonly typed: string
  readonly previous: EditedText
  readonly edited: EditedText
  /** The value that the parent component has set after the last edit. */
  readonly value?: string
}

/** An unstyled input that formats its text after each edit. */
export function FormattedInput({ value, format, onChange, ...input }: FormattedInputProps) {
  const [composition, setComposition] = useState<Composition>()
  if (composition && composition.value !== value) {
    // Keep the composed text when the parent component first sets a value, because this is how it responds to `onChange`. Any later value
    // replaces the text, for example to clear the field.
    setComposition(composition.value === undefined ? { ...composition, value } : undefined)
  }
  const lastEdit = useRef<EditedText>(undefined) // until the user leaves the field
  const undoHistory = useRef<string[]>([])

  const handleEdit = (field: HTMLInputElement, event: Event) => {
    const shown = lastEdit.current?.text === value ? lastEdit.current : { text: value, caret: value.length }
    const previous = composition?.previous ?? shown
    const typed = { text: field.value, caret: field.selectionStart ?? field.value.length }
    const start = findStart(event, typed, previous.text)
    const edited = format({ ...typed, start, previous, composed: composition?.edited })
    const { text, caret } = edited
    lastEdit.current = edited
    if (event instanceof InputEvent && event.isComposing) setComposition({ typed: field.value, previous, edited })
    else {
      // Update the input here, because React would move the caret to the end.
      field.value = text
      // The Delete key can't remove a separator, so move the caret past it.
      const position = text === value && isForwardDeletion(event) ? caret + 1 : caret
      field.setSelectionRange(position, position)
      setComposition(undefined)
      if (text !== previous.text) undoHistory.current.push(previous.text)
    }
    if (text !== value) onChange(text, isPaste(event))
  }
  /** Replaces the browser's own undo, which doesn't know the formatted texts. */
  const undo = (field: HTMLInputElement) => {
    const text = undoHistory.current.pop() ?? value
    field.value = text
    if (text !== value) onChange(text, false)
  }

  return (
    <input
      autoComplete="off"
      {...input}
      value={composition?.typed ?? value}
      onInput={({ currentTarget, nativeEvent }) => isUndo(nativeEvent) && undo(currentTarget)}
      onChange={({ target, nativeEvent }) => isUndo(nativeEvent) || handleEdit(target, nativeEvent)}
      onCompositionEnd={({ currentTarget, nativeEvent }) => handleEdit(currentTarget, nativeEvent)}
      onBlur={() => {
        lastEdit.current = undefined
      }}
    />
  )
}

/** Returns the start index of the inserted text. */
function findStart(event: Event, { text, caret }: { text: string; caret: number }, previous: string) {
  if (event instanceof InputEvent && event.data && !event.isComposing) return caret - event.data.length
  let start = 0
  while (start < caret && text[start] === previous[start]) start++
  return start
}

/** True if several characters were inserted at once, because the clipboard of a phone keyboard doesn't cause an `insertFromPaste` event. */
const isPaste = (event: Event) => event instanceof InputEvent && !event.isComposing && (event.data ?? '').length > 1

const hasType = (event: Event, inputType: string) => event instanceof InputEvent && event.inputType === inputType
const isUndo = (event: Event) => hasType(event, 'historyUndo')
/** True for the Delete key, false for Backspace. */
const isForwardDeletion = (event: Event) => hasType(event, 'deleteContentForward')
