import { useEffect, useRef } from 'react'
import { useAnnounceChange } from '../announcement/use-announce-change'

interface Props {
  /** For the `aria-describedby` of the input. */
  readonly id: string
  readonly className?: string
  readonly children?: string
}

/** A hint or an error message below an input. */
export function HelperText({ id, className, children }: Props) {
  const element = useRef<HTMLParagraphElement>(null)
  useAnnounceChange(children)

  // Scroll a new validation message into view, because the on-screen keyboard may cover it.
  useEffect(() => {
    const isTyping = element.current?.parentElement?.contains(document.activeElement)
    if (children && isTyping) element.current?.scrollIntoView({ block: 'nearest' })
  }, [children])

  return (
    <p ref={element} id={id} className={className}>
      {children}
    </p>
  )
}
