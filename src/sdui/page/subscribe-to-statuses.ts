import { getCopy } from '../../copies/gated-copies'
import { showErrorAlert } from '../../host-bridge/alerts'
import type { RealtimeRequest } from '../../host-bridge/host-calls'
import { isModuleActive } from '../../host-bridge/module-state'
import { nested, record, string } from '../../records'
import { PageErrorCopies } from '../../screen-kit/copies'
import { reloadBlockers } from '../../screen-kit/mutations/reload-blockers'
import { type CorrelationIds, subscribeToTopic } from '../../screen-kit/mutations/subscribe-to-topic'
import type { ActionsEvent } from '../actions/actions-event'
import { MobileApiNativeAction } from '../actions/mobile-api-native'
import { ToastAction } from '../actions/toast'
import { ComponentEvent } from '../events/component-event'
import type { SduiPageController, SendResult } from './sdui-page-controller'

interface Ends {
  /** Runs when the statuses end before one of them has said how to go on. */
  readonly silent?: ActionsEvent
  /** Runs when the host can't listen. */
  readonly failed?: ActionsEvent
  readonly marks?: CorrelationIds
}

/**
 * Runs what the statuses of a realtime topic bring along. The returned promise is pending until it is known how to go on. That
 * isn't done before the page is seen, and then the latest word counts.
 */
export function subscribeToStatuses(
  sdui: SduiPageController,
  request: RealtimeRequest,
  { silent, failed, marks = {} }: Ends,
) {
  const { page } = sdui
  return new Promise<SendResult>(resolve => {
    const nobodyKnows = { next: undefined, failure: 'unknown' } as const
    if (page.closed && !sdui.shared.topics.hasNavigated) return resolve(nobodyKnows)
    let isOpen = true
    let latest: ActionsEvent | undefined
    let running: Promise<unknown> | undefined
    const goOn = (action: ActionsEvent | undefined, end?: SendResult['failure']) => {
      isOpen = false
      reloadBlockers.delete(request)
      latest = action
      if (page.closed) {
        sdui.shared.topics.stop(topic)
        return tellElsewhere(action, end)
      }
      running ??= page.untilVisible().then(() => {
        running = undefined
        return sdui.run(latest)
      })
      resolve({ next: running, failure: end })
    }
    const giveUp = (action: ActionsEvent | undefined) => isOpen && goOn(action, 'unknown')

    let lastWord: string | undefined
    const hear = (status: unknown, text: string) => {
      const { state, params } = SduiRealtimeStatus.parse(status)
      if (state === 'PENDING' || !params?.action) return
      // A host may deliver it twice. Only what renews the page is worth that.
      if (text === lastWord && !(params.action instanceof MobileApiNativeAction)) return
      lastWord = text
      goOn(params.action, refusals.test(state) ? 'rejected' : undefined)
    }

    // The host gives up by itself, and says so; this is for one that doesn't.
    const patience = Math.max(request.timeout ?? 0, 30_000) + 2000
    const isAwaited = () => isOpen && silent !== undefined
    const topic = {
      channel: request.channelName,
      correlationIds: marks,
      isAwaited,
      giveUp: () => void (isAwaited() && giveUp(silent)),
    }
    if (isAwaited()) reloadBlockers.add(request)
    sdui.shared.topics.replace(topic, () =>
      subscribeToTopic(
        request,
        { correlationIds: marks, timeout: patience, idleTimeout: patience },
        {
          onStatus: (status, text) => void sdui.attempt(() => hear(status, text)),
          onTimeout: () => giveUp(silent),
          onSubscribeError: () => giveUp(failed),
        },
      ),
    )
    page.onClose(() => {
      if (!sdui.shared.topics.hasNavigated) reloadBlockers.delete(request)
      resolve(nobodyKnows)
    })
  })
}

/** The page has led on to another one. What has to be said is said there, and nothing else happens. */
function tellElsewhere(action: ActionsEvent | undefined, end: SendResult['failure']) {
  if (!isModuleActive()) return
  if (action instanceof ToastAction) action.run()
  else if (end) showErrorAlert(getCopy(PageErrorCopies, 'errorSubtitle'))
}

/** What the states have in common that say no: "REJECTED", "PAYMENT_FAILED". */
const refusals = /REJECT|REFUSE|DECLINE|DENIED|FAIL|ERROR|CANCEL|EXPIRE/i

/** One message of a page's realtime stream. */
class SduiRealtimeStatus extends record('SduiRealtimeStatus', {
  state: string,
  params: nested(ComponentEvent).optional(),
}) {}
