import { useEffect, useRef } from 'react'
import type { ComponentEvent } from './events/component-event'
import { useSdui } from './use-sdui'

interface Props {
  readonly events: readonly ComponentEvent[]
  readonly id?: string
}

/** Runs a component's "show" event when it is first seen and "abandon" when it goes, which a covered page hasn't. */
export function ShowAndAbandon({ events, id }: Props) {
  const page = useSdui()
  const leave = useRef<() => void>(undefined)

  useEffect(() => {
    leave.current ??= page.enter(events, id)
    return () => {
      if (page.isCovered) return
      leave.current?.()
      leave.current = undefined
    }
  }, [page, events, id])

  return null
}
