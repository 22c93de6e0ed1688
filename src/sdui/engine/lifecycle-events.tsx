import { useEffect, useId, useRef, useState } from 'react'
import { useStore } from 'zustand'
import { equals } from '../../records'
import { ComponentEvent } from './component-event'
import { useSdui } from './use-sdui'

interface Props {
  readonly events: readonly ComponentEvent[]
  readonly id?: string
  /** Set if the component is a form. All its events except "abandon" then run on mount. */
  readonly formId?: string
}

/** Runs the "show" event of a component when it is first visible, and the "abandon" event when it is removed. */
export function LifecycleEvents({ events: latestEvents, id, formId }: Props) {
  const sdui = useSdui()
  const { page } = sdui
  const { exitHandlers } = sdui.pageState
  const events = useStableValue(latestEvents)
  const fallbackId = useId()
  const key = id ?? fallbackId
  const isLive = useStore(sdui.view, ({ isLive }) => isLive)
  const shown = useRef<{ readonly events: typeof events; readonly exit: () => void }>(undefined)

  useEffect(() => {
    if (!isLive) return
    const previous = shown.current
    const exit = () => {
      if (exitHandlers.delete(exit)) sdui.getHandler({ id, events }, { type: 'abandon', key })?.()
    }
    if (previous) exitHandlers.delete(previous.exit)
    exitHandlers.add(exit)
    shown.current = { events, exit }
    if (previous?.events === events) return

    const eventsToRun = previous ? events.flatMap(repeatableEvent) : events
    const options = { key, isStartedByHost: page.options.name === page.visit.name }
    if (!formId) sdui.getHandler({ id, events: eventsToRun }, { ...options, type: 'show' })?.()
    else
      for (const event of eventsToRun)
        if (event.type !== 'abandon') sdui.getHandler({ events: [event] }, { ...options, type: event.type, formId })?.()
  }, [sdui, page, exitHandlers, isLive, events, key, id, formId])
  useEffect(
    () => () => {
      if (page.isCovered) return // effects are also cleaned up while another page covers this one
      shown.current?.exit()
      shown.current = undefined
    },
    [page],
  )

  return null
}

/** After a refetch, an event runs again only if its action is safe to repeat. */
const repeatableEvent = ({ type, action }: ComponentEvent) =>
  action?.isRepeatable ? new ComponentEvent({ type, action }) : []

/** Keeps the same object if a refetch has created an equal one. */
function useStableValue<T>(value: T): T {
  const [stable, setStable] = useState(value)
  if (equals(stable, value)) return stable
  setStable(value)
  return value
}
