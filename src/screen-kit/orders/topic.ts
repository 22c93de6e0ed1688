import { timeLimit } from '../../host-bridge/call-host'
import type { RealtimeRequest } from '../../host-bridge/host-calls'
import { logError } from '../../host-bridge/logger'
import { subscribe } from '../../host-bridge/realtime'
import { anything, map, readJson } from '../../records'

/** By what an order is known, under the keys of its statuses. */
export type OrderMarks = Readonly<Record<string, unknown>>
type Status = Readonly<Record<string, unknown>>

interface Listener {
  /** A status that speaks of this order, or of none. */
  hear(status: Status, text: string): void
  /** An event that is no status at all. */
  unreadable?(error: unknown): void
  /** Nobody has said anything for too long, or the host has given up. */
  silent(): void
  /** The host can't listen. By default, that is silence, too. */
  failed?(): void
}

interface Options {
  readonly marks?: OrderMarks
  /** Milliseconds until the silence is too long. */
  readonly patience: number
  /** Counted instead once the host listens, and anew with each event. */
  readonly silence?: number
}

/** Hears what a realtime topic says of an order, until the returned function is called. */
export function listenToTopic(topic: RealtimeRequest, { marks = {}, patience, silence }: Options, listener: Listener) {
  let stopWaiting = timeLimit(patience, () => listener.silent())
  const waitOn = () => {
    if (!silence) return
    stopWaiting()
    stopWaiting = timeLimit(silence, () => listener.silent())
  }
  const unsubscribe = subscribe(topic, {
    begin: waitOn,
    event(text) {
      waitOn()
      let status: Status
      try {
        status = readJson(map(anything), text)
      } catch (error) {
        logError('Realtime status', error)
        return listener.unreadable?.(error)
      }
      if (isAboutAnother(status, marks)) return
      if (status.state === 'CONNECTION_CLOSED') listener.silent()
      else listener.hear(status, text)
    },
    error: () => (listener.failed ?? listener.silent)(),
    end: () => listener.silent(),
  })
  return () => {
    stopWaiting()
    unsubscribe()
  }
}

/** A late word on an earlier order decides nothing about this one. */
export const isAboutAnother = (status: Status, marks: OrderMarks) =>
  Object.entries(marks).some(([key, mark]) => {
    const named = status[key] ?? Object(status.params)[key]
    if (mark === undefined || mark === null || named === undefined || named === null) return false
    return String(typeof mark === 'number' ? Number(named) : named) !== String(mark)
  })
