import { useEffect, useRef } from 'react'

interface Props {
  /** By which its field is described. */
  readonly id: string
  readonly className?: string
  readonly children?: string
}

/** A hint under a field, or what is wrong with its text. */
export function HelperText({ id, className, children }: Props) {
  const note = useRef<HTMLParagraphElement>(null)

  // The keyboard leaves little room, and the browser keeps only the caret in it.
  useEffect(() => {
    const isTyping = note.current?.parentElement?.contains(document.activeElement)
    if (children && isTyping) note.current?.scrollIntoView({ block: 'nearest' })
  }, [children])

  return (
    <p ref={note} id={id} className={className} aria-live="polite">
      {children}
    </p>
  )
}
