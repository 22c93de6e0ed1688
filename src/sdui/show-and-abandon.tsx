import { useEffect, useId, useRef, useState } from 'react'
import { useStore } from 'zustand'
import { equals } from '../records'
import type { ActionsEvent } from './actions/actions-event'
import { MultipleActionsAction } from './actions/multiple-actions'
import { startsMutation } from './actions/starts-mutation'
import { ComponentEvent } from './events/component-event'
import { useSdui } from './use-sdui'

interface Props {
  readonly events: readonly ComponentEvent[]
  readonly id?: string
  /** A form's own page: all events but "abandon" run when it is shown, within the form. */
  readonly formId?: string
}

/**
 * Runs a component's "show" event when it is first seen and "abandon" when it goes, which a covered or renewed page hasn't. Described anew,
 * it reports and orders nothing again, but may ask for or listen to something else.
 */
export function ShowAndAbandon({ events: given, id, formId }: Props) {
  const sdui = useSdui()
  const { page } = sdui
  const { exitHandlers } = sdui.shared
  const events = useSame(given)
  const own = useId()
  const place = id ?? own
  const isLive = useStore(sdui.view, ({ isLive }) => isLive)
  const stay = useRef<{ readonly events: typeof events; readonly leave: () => void }>(undefined)

  useEffect(() => {
    if (!isLive) return
    const before = stay.current
    const leave = () => {
      if (exitHandlers.delete(leave)) sdui.handlerOf(events, id, 'abandon', place)?.()
    }
    if (before) exitHandlers.delete(before.leave)
    exitHandlers.add(leave)
    stay.current = { events, leave }
    if (before?.events === events) return
    const shown = before ? events.flatMap(harmless) : events
    sdui.isShowing = true
    if (!formId) sdui.handlerOf(shown, id, 'show', place)?.()
    else
      for (const event of shown)
        if (event.type !== 'abandon') sdui.runOnce(`${place} ${event.type}`, () => sdui.form(formId).proceed(event))
    sdui.isShowing = false
  }, [sdui, exitHandlers, isLive, events, place, id, formId])
  useEffect(
    () => () => {
      if (page.isCovered) return
      stay.current?.leave()
      stay.current = undefined
    },
    [page],
  )

  return null
}

/** What only asks or listens, or changes what is seen, without a report. */
const harmless = ({ type, action }: ComponentEvent) =>
  action && isHarmless(action) ? new ComponentEvent({ type, action }) : []
const isHarmless = (action: ActionsEvent): boolean => {
  if (action instanceof MultipleActionsAction) return action.data.params.actions.every(isHarmless)
  return ('send' in action || 'run' in action) && !startsMutation(action)
}

/** A page that is renewed in place brings equal events once more, which is nothing new. */
function useSame<T>(value: T): T {
  const [known, setKnown] = useState(value)
  if (equals(known, value)) return known
  setKnown(value)
  return value
}
