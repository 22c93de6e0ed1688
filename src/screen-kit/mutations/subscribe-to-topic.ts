import { startTimeout } from '../../host-bridge/call-host'
import type { RealtimeRequest } from '../../host-bridge/host-calls'
import { logError } from '../../host-bridge/logger'
import { subscribe } from '../../host-bridge/realtime'
import { dictionary, parseJson, unknown } from '../../records'

/** Subscribes to the statuses that a realtime topic publishes for a mutation. Returns a function that unsubscribes. */
export function subscribeToTopic(
  topic: RealtimeRequest,
  { correlationIds = {}, timeout, idleTimeout }: Options,
  listener: Listener,
) {
  let cancelTimeout = startTimeout(timeout, () => listener.onTimeout())
  const restartIdleTimeout = () => {
    if (!idleTimeout) return
    cancelTimeout()
    cancelTimeout = startTimeout(idleTimeout, () => listener.onTimeout())
  }
  const unsubscribe = subscribe(topic, {
    subscribed: restartIdleTimeout,
    event(text) {
      restartIdleTimeout()
      let status: Status
      try {
        status = parseJson(dictionary(unknown), text)
      } catch (error) {
        logError('Realtime status', error)
        return listener.onInvalidEvent?.(error)
      }
      if (isForAnotherMutation(status, correlationIds)) return
      if (status.state === 'CONNECTION_CLOSED') listener.onTimeout()
      else listener.onStatus(status, text)
    },
    error: () => (listener.onSubscribeError ?? listener.onTimeout)(),
    end: () => listener.onTimeout(),
  })
  return () => {
    cancelTimeout()
    unsubscribe()
  }
}

interface Options {
  readonly correlationIds?: CorrelationIds
  /** Milliseconds. */
  readonly timeout: number
  /** Milliseconds between two events. Replaces `timeout` once the host has subscribed. */
  readonly idleTimeout?: number
}

interface Listener {
  onStatus(status: Status, text: string): void
  /** The event is no JSON object. */
  onInvalidEvent?(error: unknown): void
  /** Also called when the host closes the topic. */
  onTimeout(): void
  /** The host can't subscribe. By default, `onTimeout` is called. */
  onSubscribeError?(): void
}

type Status = Readonly<Record<string, unknown>>

/** The fields of a status that identify its mutation, with their expected values. */
export type CorrelationIds = Readonly<Record<string, unknown>>

/** A status without these fields counts for every mutation. */
export const isForAnotherMutation = (status: Status, correlationIds: CorrelationIds) =>
  Object.entries(correlationIds).some(([key, expected]) => {
    const actual = status[key] ?? Object(status.params)[key]
    if (expected === undefined || expected === null || actual === undefined || actual === null) return false
    return String(typeof expected === 'number' ? Number(actual) : actual) !== String(expected)
  })
