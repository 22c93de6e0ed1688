import type { RealtimeRequest } from '../../host-bridge/host-calls'
import { logError } from '../../host-bridge/logger'
import { subscribe } from '../../host-bridge/realtime'
import { nested, readJson, record, text } from '../../records'
import type { ActionsEvent } from '../actions/actions-event'
import { ComponentEvent } from '../events/component-event'
import type { SduiPageController } from './sdui-page-controller'

interface Ends {
  /** Runs when the statuses end before one of them has said how to go on. */
  readonly silent?: ActionsEvent
  /** Runs when the host can't listen. */
  readonly failed?: ActionsEvent
}

/**
 * Runs what the statuses of a realtime topic bring along. A page listens to one topic at a time. The returned promise is
 * pending until it is known how to go on, and that is done.
 */
export function listenToStatuses(page: SduiPageController, topic: RealtimeRequest, { silent, failed }: Ends) {
  return new Promise<unknown>(resolve => {
    if (page.closed) return resolve(undefined)
    let isOpen = true
    const goOn = (action: ActionsEvent | undefined) => {
      isOpen = false
      clearTimeout(timer)
      resolve(page.run(action))
    }
    const giveUp = (action: ActionsEvent | undefined) => isOpen && goOn(action)

    // The host gives up by itself, and says so; this is for one that doesn't.
    const patience = Math.max(topic.timeout ?? 0, 30_000) + 2000
    const wait = () => setTimeout(() => giveUp(silent), patience)
    let timer = wait()

    const unsubscribe = subscribe(topic, {
      event(status) {
        try {
          const { state, params } = readJson(SduiRealtimeStatus, status)
          if (state === 'CONNECTION_CLOSED') return giveUp(silent)
          if (state !== 'PENDING' && params?.action) return goOn(params.action)
          clearTimeout(timer)
          if (isOpen) timer = wait()
        } catch (error) {
          logError('Realtime status', error)
        }
      },
      error: () => giveUp(failed),
      end: () => giveUp(silent),
    })
    page.listenInstead(() => {
      clearTimeout(timer)
      unsubscribe()
      resolve(undefined)
    })
  })
}

/** One message of a page's realtime stream. */
class SduiRealtimeStatus extends record('SduiRealtimeStatus', {
  state: text,
  params: nested(ComponentEvent).optional(),
}) {}
