import type { RealtimeRequest } from '../../host-bridge/host-calls'
import { nested, record, string } from '../../records'
import { type CorrelationIds, subscribeToTopic } from '../../screen-kit/mutations/subscribe-to-topic'
import { dataChanged } from '../../screen-kit/navigation/data-changed'
import { reloadBlockers } from '../../screen-kit/navigation/reload-blockers'
import type { Action } from '../engine/action'
import type { ActionContext } from '../engine/action-context'
import { ComponentEvent } from '../engine/component-event'
import { type Outcome, showOutcome } from './show-outcome'

interface Options {
  /** Runs if the status of a mutation doesn't arrive in time. */
  readonly onTimeout?: Action
  readonly onSubscribeError?: Action
  readonly correlationIds?: CorrelationIds
  /** True if the first status is the result of a mutation. If the page closes first, an alert tells the user that the result is unknown. */
  readonly changesData?: boolean
}

interface StatusResult {
  /** Resolves when the action of the status has finished. */
  readonly next: Promise<unknown> | undefined
  readonly failure?: 'rejected' | 'unknown'
}

/** Subscribes to a realtime topic, and runs the action that each of its events contains. */
export function subscribeToStatuses(
  context: ActionContext,
  request: RealtimeRequest,
  { onTimeout, onSubscribeError, correlationIds = {}, changesData = false }: Options,
) {
  const { sdui } = context
  const { page } = sdui
  const { topics } = sdui.pageState
  return new Promise<StatusResult>(resolve => {
    const unknownResult = { next: undefined, failure: 'unknown' } as const
    let isPending = true
    let latest: Outcome
    let running: Promise<unknown> | undefined

    const finish = (action: Action | undefined, failure?: StatusResult['failure']) => {
      if (isPending && changesData) {
        if (failure === 'unknown') dataChanged.emitRepeatedly(page)
        else if (!failure) dataChanged.emit(page)
      }
      isPending = false
      reloadBlockers.delete(request)
      // While the user is on another page, remember only the latest action.
      latest = { action, status: failure ?? 'approved' }
      running ??= page.untilVisibleOrClosed().then(() => {
        running = undefined
        if (page.closed) topics.stop(topic)
        return page.closed && !changesData ? undefined : showOutcome(context, latest)
      })
      resolve({ next: running, failure })
    }
    const finishWithoutStatus = (action: Action | undefined) => isPending && finish(action, 'unknown')

    let latestStatus: string | undefined
    const handleStatus = (status: unknown, text: string) => {
      const { state, params } = SduiRealtimeStatus.parse(status)
      if (state === 'PENDING' || !params?.action) return
      if (text === latestStatus && !params.action.runsForRepeatedEvent) return
      latestStatus = text
      finish(params.action, failureOf(state))
    }

    // Normally, the host reports a timeout earlier. This longer timeout is a fallback.
    const timeout = Math.max(request.timeout ?? 0, 30_000) + 2000
    const isAwaited = () => isPending && onTimeout !== undefined
    const topic = {
      channel: request.channelName,
      correlationIds,
      isAwaited,
      timeOut: () => void (isAwaited() && finishWithoutStatus(onTimeout)),
    }
    const leave = () => {
      if (!topics.hasNavigated) finishWithoutStatus(onTimeout)
      resolve(unknownResult)
    }
    if (page.closed && !topics.hasNavigated) return leave()
    if (isAwaited()) reloadBlockers.add(request)
    topics.replace(topic, () =>
      subscribeToTopic(
        request,
        { correlationIds, timeout, idleTimeout: timeout },
        {
          onStatus: (status, text) => void sdui.runAndLogErrors(() => handleStatus(status, text)),
          onTimeout: () => finishWithoutStatus(onTimeout),
          onSubscribeError: () => finishWithoutStatus(onSubscribeError),
        },
      ),
    )
    page.onClose(leave)
  })
}

/** States such as "PROCESSING" are unknown results, because a payment may still fail. */
function failureOf(state: string): StatusResult['failure'] {
  if (successfulStates.test(state)) return undefined
  return failedStates.test(state) ? 'rejected' : 'unknown'
}
const successfulStates = /^(SUCCESS|SUCCESSFUL|SUCCEEDED|APPROVED|COMPLETED?|CONFIRMED|DONE|OK|PAID)$/i

/** Matches the states of a rejected mutation, for example "REJECTED" and "PAYMENT_FAILED". */
const failedStates = /REJECT|REFUSE|DECLINE|DENIED|FAIL|ERROR|CANCEL|EXPIRE/i

class SduiRealtimeStatus extends record('SduiRealtimeStatus', {
  state: string,
  params: nested(ComponentEvent).optional(),
}) {}
