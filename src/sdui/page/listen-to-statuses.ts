import { afterAwake } from '../../host-bridge/call-host'
import type { RealtimeRequest } from '../../host-bridge/host-calls'
import { logError } from '../../host-bridge/logger'
import { subscribe } from '../../host-bridge/realtime'
import { anything, map, nested, readJson, record, text } from '../../records'
import { isAboutAnother, type OrderMarks } from '../../screen-kit/confirmed-by'
import type { ActionsEvent } from '../actions/actions-event'
import { MobileApiNativeAction } from '../actions/mobile-api-native'
import { ComponentEvent } from '../events/component-event'
import type { SduiPageController } from './sdui-page-controller'

interface Ends {
  /** Runs when the statuses end before one of them has said how to go on. */
  readonly silent?: ActionsEvent
  /** Runs when the host can't listen. */
  readonly failed?: ActionsEvent
  readonly marks?: OrderMarks
}

/**
 * Runs what the statuses of a realtime topic bring along. The returned promise is pending until it is known how to go on, and that is
 * done; not before the page is seen, and then the latest word counts.
 */
export function listenToStatuses(
  page: SduiPageController,
  topic: RealtimeRequest,
  { silent, failed, marks = {} }: Ends,
) {
  return new Promise<unknown>(resolve => {
    if (page.closed) return resolve(undefined)
    let isOpen = true
    let latest: ActionsEvent | undefined
    let running: Promise<unknown> | undefined
    const goOn = (action: ActionsEvent | undefined) => {
      isOpen = false
      stopWaiting()
      latest = action
      running ??= page.seen().then(() => {
        running = undefined
        return page.run(latest)
      })
      resolve(running)
    }
    const giveUp = (action: ActionsEvent | undefined) => isOpen && goOn(action)

    // The host gives up by itself, and says so; this is for one that doesn't.
    const patience = Math.max(topic.timeout ?? 0, 30_000) + 2000
    const wait = () => afterAwake(patience, () => giveUp(silent))
    let stopWaiting = wait()

    let lastWord: string | undefined
    const isAwaited = () => isOpen && silent !== undefined
    page.listenInstead({ channel: topic.channelName, isAwaited }, () =>
      subscribe(topic, {
        event(status) {
          try {
            const event = readJson(map(anything), status)
            if (isAboutAnother(event, marks)) return
            const { state, params } = SduiRealtimeStatus.read(event)
            if (state === 'CONNECTION_CLOSED') return giveUp(silent)
            if (state !== 'PENDING' && params?.action) {
              // A host may deliver it twice. Only what renews the page is worth that.
              if (status === lastWord && !(params.action instanceof MobileApiNativeAction)) return
              lastWord = status
              return goOn(params.action)
            }
            stopWaiting()
            if (isOpen) stopWaiting = wait()
          } catch (error) {
            logError('Realtime status', error)
          }
        },
        error: () => giveUp(failed),
        end: () => giveUp(silent),
      }),
    )
    page.onClose(() => {
      stopWaiting()
      resolve(undefined)
    })
  })
}

/** One message of a page's realtime stream. */
class SduiRealtimeStatus extends record('SduiRealtimeStatus', {
  state: text,
  params: nested(ComponentEvent).optional(),
}) {}
