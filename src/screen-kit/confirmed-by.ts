import { afterAwake } from '../host-bridge/call-host'
import type { RealtimeRequest } from '../host-bridge/host-calls'
import { logError } from '../host-bridge/logger'
import { subscribe } from '../host-bridge/realtime'
import { anything, map, type Readable, type ReadBy, readJson } from '../records'
import type { Page } from './navigation/page'

interface Options<Status> {
  /** Milliseconds. The host gives up on a topic after 30 seconds; this is a little more. */
  readonly patience?: number
  /** Counted instead once the host listens: milliseconds without a word, which each event begins anew. */
  readonly silence?: number
  /** By default, whatever isn't "PENDING" is the end. */
  readonly isEnd?: (status: Status) => boolean
  /** An event of another form is passed over. Otherwise it ends the wait with a failure. */
  readonly skipUnreadable?: boolean
  readonly marks?: OrderMarks
}

/** By what an order is known, under the keys of its statuses. */
export type OrderMarks = Readonly<Record<string, unknown>>

/** A late word on an earlier order decides nothing about this one. */
export const isAboutAnother = (event: Readonly<Record<string, unknown>>, marks: OrderMarks) =>
  Object.entries(marks).some(([key, mark]) => {
    const named = event[key] ?? Object(event.params)[key]
    if (mark === undefined || mark === null || named === undefined || named === null) return false
    return String(typeof mark === 'number' ? Number(named) : named) !== String(mark)
  })

/**
 * Waits for the word of a realtime topic on how something ended that the backend has already accepted:
 *
 *     const status = await confirmedBy(topic, PocketTransactionStatus, page)
 *
 * Without an answer it gives undefined. Then nobody knows how it ended, so it must not simply be sent again.
 */
export function confirmedBy<R extends Readable>(
  topic: RealtimeRequest,
  status: R,
  page: Page,
  { patience = 32_000, silence, isEnd = () => true, skipUnreadable = false, marks = {} }: Options<ReadBy<R>> = {},
): Promise<ReadBy<R> | undefined> {
  return new Promise((resolve, reject) => {
    if (page.closed) return resolve(undefined) // nobody waits for it any more
    const end = () => {
      stopWaiting()
      unsubscribe()
    }
    const giveUp = () => {
      end()
      resolve(undefined)
    }
    const hear = (text: string) => {
      const event = readJson(eventFields, text)
      if (event.state === 'PENDING' || isAboutAnother(event, marks)) return
      if (event.state === 'CONNECTION_CLOSED') return giveUp() // the host has given up
      try {
        const value = status.read(event) as ReadBy<R> // a readable gives its own values
        if (!isEnd(value)) return
        resolve(value)
      } catch (error) {
        logError('Realtime status', error)
        if (skipUnreadable) return
        throw error
      }
      end()
    }

    let stopWaiting = afterAwake(patience, giveUp)
    const waitOn = () => {
      if (!silence) return
      stopWaiting()
      stopWaiting = afterAwake(silence, giveUp)
    }
    const unsubscribe = subscribe(topic, {
      begin: waitOn,
      event(text) {
        waitOn()
        try {
          hear(text)
        } catch (error) {
          end()
          reject(error)
        }
      },
      error: giveUp,
      end: giveUp,
    })
    page.onClose(giveUp)
  })
}

const eventFields = map(anything)
