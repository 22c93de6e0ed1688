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
  /** The formatted text before the edit. */
  readonly previous: EditedText
}

export interface FormattedInputProps
  extends Omit<ComponentProps<'input'>, 'value' | 'onChange' | 'onCompositionEnd' | 'onBlur'> {
  value: string
  /** Returns the text and the caret position to show after an edit. */
  format: (edit: Edit) => EditedText
  onChange: (text: string) => void
}

/** An unstyled input that formats its text after each edit. */
export function FormattedInput({ value, format, onChange, ...input }: FormattedInputProps) {
  /** The text during an IME composition. It isn't formatted yet, because some keyboards would then insert the text twice. */
  const [composition, setComposition] = useState<{ typed: string; formatted: string; previous: EditedText }>()
  // Discard the composition if the parent component has changed the value, for example to clear the field.
  if (composition && composition.formatted !== value) setComposition(undefined)
  const lastEdit = useRef<EditedText>(undefined) // until the user leaves the field
  const undoHistory = useRef<string[]>([])

  const handleEdit = (field: HTMLInputElement, event: Event) => {
    const shown = lastEdit.current?.text === value ? lastEdit.current : { text: value, caret: value.length }
    const previous = composition?.previous ?? shown
    const typed = { text: field.value, caret: field.selectionStart ?? field.value.length }
    const edited = format({ ...typed, start: findStart(event, typed, previous.text), previous })
    const { text, caret } = edited
    lastEdit.current = edited
    if (event instanceof InputEvent && event.isComposing)
      setComposition({ typed: field.value, formatted: text, previous })
    else {
      // Update the input here, because React would move the caret to the end.
      field.value = text
      // The Delete key can't remove a separator, so move the caret past it.
      const position = text === value && isForwardDeletion(event) ? caret + 1 : caret
      field.setSelectionRange(position, position)
      setComposition(undefined)
      if (isUndo(event)) undoHistory.current.splice(undoHistory.current.lastIndexOf(text))
      else if (text !== previous.text) undoHistory.current.push(previous.text)
    }
    if (text !== value) onChange(text)
  }
  /** If the text was formatted after an edit, the browser can't undo the edit, and only fires the event. */
  const undoFormattedEdit = (field: HTMLInputElement, event: Event) => {
    const text = isUndo(event) && field.value === value ? undoHistory.current.pop() : undefined
    if (text !== undefined) onChange(text)
  }

  return (
    <input
      autoComplete="off"
      {...input}
      value={composition?.typed ?? value}
      onInput={({ currentTarget, nativeEvent }) => undoFormattedEdit(currentTarget, nativeEvent)}
      onChange={({ target, nativeEvent }) => handleEdit(target, nativeEvent)}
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

const isUndo = (event: Event) => event instanceof InputEvent && event.inputType === 'historyUndo'

/** True for the Delete key, false for Backspace. */
const isForwardDeletion = (event: Event) => event instanceof InputEvent && event.inputType === 'deleteContentForward'
