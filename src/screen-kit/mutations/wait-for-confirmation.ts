import type { RealtimeRequest } from '../../host-bridge/host-calls'
import { logError } from '../../host-bridge/logger'
import type { InferOutput, Schema } from '../../records'
import { UnconfirmedError } from './mutation-errors'
import { type CorrelationIds, isForAnotherMutation, subscribeToTopic } from './subscribe-to-topic'

/**
 * Waits for a realtime event with the final status of a request that the backend has accepted:
 *
 *     const status = await waitForConfirmation(topic, PocketTransactionStatus)
 *
 * Rejects with an `UnconfirmedError` if no final status arrives in time.
 */
export function waitForConfirmation<R extends Schema>(
  topic: RealtimeRequest,
  schema: R,
  {
    timeout = 32_000,
    idleTimeout,
    isFinal = () => true,
    skipInvalid = false,
    correlationIds = {},
  }: Options<InferOutput<R>> = {},
): Promise<InferOutput<R>> {
  return new Promise((resolve, reject) => {
    const stop = () => {
      pendingWaits.delete(wait)
      unsubscribe()
    }
    const fail = (error: unknown) => {
      stop()
      reject(error)
    }
    const failUnconfirmed = () => fail(new UnconfirmedError())
    const wait = { channelName: topic.channelName, correlationIds, failUnconfirmed }
    stopIndistinguishable(wait)
    pendingWaits.add(wait)
    const unsubscribe = subscribeToTopic(
      topic,
      { timeout, idleTimeout, correlationIds },
      {
        onStatus(json) {
          if (json.state === 'PENDING') return
          try {
            const status = schema.parse(json) as InferOutput<R> // `parse` returns the output type of the schema
            if (!isFinal(status)) return
            stop()
            resolve(status)
          } catch (error) {
            logError('Realtime status', error)
            if (!skipInvalid) fail(error)
          }
        },
        onInvalidEvent: fail,
        onTimeout: failUnconfirmed,
      },
    )
  })
}

interface Wait {
  readonly channelName: string
  readonly correlationIds: CorrelationIds
  failUnconfirmed(): void
}
const pendingWaits = new Set<Wait>()

/**
 * Stops waiting for earlier mutations whose events look the same, such as two redemptions of an equal amount. The next event could belong to
 * either of them.
 */
function stopIndistinguishable({ channelName, correlationIds }: Wait) {
  for (const earlier of pendingWaits)
    if (earlier.channelName === channelName && !isForAnotherMutation(earlier.correlationIds, correlationIds))
      earlier.failUnconfirmed()
}

interface Options<Status> {
  /** In milliseconds. The default is slightly longer than the host app's own timeout. */
  readonly timeout?: number
  /** The maximum number of milliseconds between two events. Replaces `timeout` after the subscription has started. */
  readonly idleTimeout?: number
  /** Default: every status except "PENDING". */
  readonly isFinal?: (status: Status) => boolean
  /** Ignores events that don't match the schema, instead of rejecting the promise. */
  readonly skipInvalid?: boolean
  readonly correlationIds?: CorrelationIds
}
