import type { RealtimeRequest } from '../../host-bridge/host-calls'
import { logError } from '../../host-bridge/logger'
import type { InferOutput, Schema } from '../../records'
import type { Mutation } from './mutation'
import { UnconfirmedError } from './mutation-errors'
import { type CorrelationIds, isForAnotherMutation, subscribeToTopic } from './subscribe-to-topic'

/**
 * Waits for a realtime event with the final status of a request that the backend has accepted:
 *
 *     const status = await waitForConfirmation(topic, PocketTransactionStatus, mutation)
 *
 * Rejects with an `UnconfirmedError` if no final status arrives in time.
 */
export function waitForConfirmation<R extends Schema>(
  topic: RealtimeRequest,
  schema: R,
  mutation: Wait['mutation'],
  {
    timeout = 32_000,
    idleTimeout,
    onPending,
    isFinal = () => true,
    skipInvalid = false,
    correlationIds = {},
  }: Options<InferOutput<R>> = {},
): Promise<InferOutput<R>> {
  mutation.isAccepted = true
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
    const wait = { topic, correlationIds, mutation, failUnconfirmed }
    replaceEarlierWaits(wait)
    pendingWaits.add(wait)
    const unsubscribe = subscribeToTopic(
      topic,
      { timeout, idleTimeout, correlationIds },
      {
        onStatus(json) {
          if (json.state === 'PENDING') return onPending?.()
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
  readonly topic: RealtimeRequest
  readonly correlationIds: CorrelationIds
  readonly mutation: Pick<Mutation<unknown>, 'isAccepted' | 'isShownOnOtherPage'>
  failUnconfirmed(): void
}
const pendingWaits = new Set<Wait>()

/** Handles earlier mutations that are waiting for an event in the same channel. */
function replaceEarlierWaits({ topic, correlationIds }: Wait) {
  for (const earlier of pendingWaits) {
    if (earlier.topic.channelName !== topic.channelName) continue
    // Both wait for the same mutation, which the user has repeated on another page.
    if (earlier.topic.path === topic.path) earlier.mutation.isShownOnOtherPage = true
    // The next event could belong to either of them, for example if they are redemptions of an equal amount.
    else if (!isForAnotherMutation(earlier.correlationIds, correlationIds)) earlier.failUnconfirmed()
  }
}

interface Options<Status> {
  /** In milliseconds. The default is slightly longer than the host's own timeout. */
  readonly timeout?: number
  /** The maximum number of milliseconds between two events. Replaces `timeout` after the subscription has started. */
  readonly idleTimeout?: number
  readonly onPending?: () => void
  /** Default: every status except "PENDING". */
  readonly isFinal?: (status: Status) => boolean
  /** Ignores events that don't match the schema, instead of rejecting the promise. */
  readonly skipInvalid?: boolean
  readonly correlationIds?: CorrelationIds
}
