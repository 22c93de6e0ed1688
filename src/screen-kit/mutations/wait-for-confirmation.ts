import type { RealtimeRequest } from '../../host-bridge/host-calls'
import { logError } from '../../host-bridge/logger'
import type { InferOutput, Schema } from '../../records'
import type { Mutation } from './mutation'
import { UnconfirmedError } from './mutation-errors'
import { type CorrelationIds, subscribeToTopic } from './subscribe-to-topic'

/**
 * Waits for the final status of a request that the backend has accepted, published on a realtime topic:
 *
 *     const status = await waitForConfirmation(topic, PocketTransactionStatus, mutation)
 *
 * Throws an `UnconfirmedError` if no final status arrives.
 */
export function waitForConfirmation<R extends Schema>(
  topic: RealtimeRequest,
  schema: R,
  mutation: Pick<Mutation<unknown>, 'isAbandoned' | 'page'>,
  {
    timeout = 32_000,
    idleTimeout,
    isFinal = () => true,
    skipInvalid = false,
    correlationIds,
  }: Options<InferOutput<R>> = {},
): Promise<InferOutput<R>> {
  return new Promise((resolve, reject) => {
    if (mutation.isAbandoned) return reject(new UnconfirmedError())
    const fail = (error: unknown) => {
      unsubscribe()
      reject(error)
    }
    const giveUp = () => fail(new UnconfirmedError())
    const unsubscribe = subscribeToTopic(
      topic,
      { timeout, idleTimeout, correlationIds },
      {
        onStatus(json) {
          if (json.state === 'PENDING') return
          try {
            const status = schema.parse(json) as InferOutput<R> // a schema returns its own type
            if (!isFinal(status)) return
            unsubscribe()
            resolve(status)
          } catch (error) {
            logError('Realtime status', error)
            if (!skipInvalid) fail(error)
          }
        },
        onInvalidEvent: fail,
        onTimeout: giveUp,
      },
    )
    mutation.page.onClose(() => mutation.isAbandoned && giveUp())
  })
}

interface Options<Status> {
  /** Milliseconds. The default is slightly longer than the host's own timeout of 30 seconds. */
  readonly timeout?: number
  /** Milliseconds between two events. Replaces `timeout` once the host has subscribed. */
  readonly idleTimeout?: number
  /** By default, every status except "PENDING" is final. */
  readonly isFinal?: (status: Status) => boolean
  /** Ignores a status that doesn't match the schema. By default, it rejects the promise. */
  readonly skipInvalid?: boolean
  readonly correlationIds?: CorrelationIds
}
