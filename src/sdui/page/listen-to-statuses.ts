import type { RealtimeRequest } from '../../host-bridge/host-calls'
import { logError } from '../../host-bridge/logger'
import { subscribe } from '../../host-bridge/realtime'
import { nested, readJson, record, text } from '../../records'
import type { ActionsEvent } from '../actions/actions-event'
import { ComponentEvent } from '../events/component-event'
import type { SduiPageController } from './sdui-page-controller'

interface Ends {
  /** Runs when the host stops without a status that says how it went. */
  readonly silent?: ActionsEvent
  /** Runs when the host can't listen. */
  readonly failed?: ActionsEvent
}

/** Runs what the statuses of a realtime topic bring along. A page listens to one topic at a time. */
export function listenToStatuses(page: SduiPageController, topic: RealtimeRequest, { silent, failed }: Ends) {
  let isSilent = true
  const giveUp = (action: ActionsEvent | undefined) => {
    if (isSilent) page.run(action)
    isSilent = false
  }

  page.stopListening?.()
  page.stopListening = subscribe(topic, {
    event(status) {
      try {
        const { state, params } = readJson(SduiRealtimeStatus, status)
        if (state === 'PENDING') return
        if (state === 'CONNECTION_CLOSED') return giveUp(silent)
        isSilent = false
        page.run(params?.action)
      } catch (error) {
        logError('Realtime status', error)
      }
    },
    error: () => giveUp(failed),
    end: () => giveUp(silent),
  })
}

/** One message of a page's realtime stream. */
class SduiRealtimeStatus extends record('SduiRealtimeStatus', {
  state: text,
  params: nested(ComponentEvent).optional(),
}) {}
