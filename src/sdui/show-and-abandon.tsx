import { useEffect, useId, useRef, useState } from 'react'
import { useStore } from 'zustand'
import { equals } from '../records'
import type { ComponentEvent } from './events/component-event'
import { Stay } from './page/stay'
import { useSdui } from './use-sdui'

interface Props {
  readonly events: readonly ComponentEvent[]
  readonly id?: string
  /** A form's own page: all its events run when it is shown, within the form. */
  readonly formId?: string
}

/** Runs a component's "show" event when it is first seen and "abandon" when it goes, which a covered or renewed page hasn't. */
export function ShowAndAbandon({ events: given, id, formId }: Props) {
  const sdui = useSdui()
  const { page } = sdui
  const events = useSame(given)
  const own = useId()
  const place = id ?? own
  const stay = useRef<Stay>(undefined)
  const isLive = useStore(sdui.view, ({ isLive }) => isLive)

  useEffect(() => {
    if (!isLive) return
    if (stay.current) stay.current.renew(sdui, events)
    else stay.current = new Stay(sdui, events, place, id, formId)
  }, [sdui, isLive, events, place, id, formId])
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

/** A page that is renewed in place brings equal events once more, which is nothing new. */
function useSame<T>(value: T): T {
  const [known, setKnown] = useState(value)
  if (equals(known, value)) return known
  setKnown(value)
  return value
}
