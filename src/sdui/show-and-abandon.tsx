import { useEffect, useRef, useState } from 'react'
import { equals } from '../records'
import type { ComponentEvent } from './events/component-event'
import { useSdui } from './use-sdui'

interface Props {
  readonly events: readonly ComponentEvent[]
  readonly id?: string
  /** A form's own page: all its events run when it is shown, within the form. */
  readonly formId?: string
}

/** Runs a component's "show" event when it is first seen and "abandon" when it goes, which a covered page hasn't. */
export function ShowAndAbandon({ events: given, id, formId }: Props) {
  const page = useSdui()
  const events = useSame(given)
  const leave = useRef<() => void>(undefined)

  useEffect(() => {
    leave.current ??= page.enter(events, id, formId)
    return () => {
      if (page.isCovered) return
      leave.current?.()
      leave.current = undefined
    }
  }, [page, events, id, formId])

  return null
}

/** A page that is renewed in place brings equal events once more, which is nothing new. */
function useSame<T>(value: T): T {
  const [known, setKnown] = useState(value)
  if (equals(known, value)) return known
  setKnown(value)
  return value
}
