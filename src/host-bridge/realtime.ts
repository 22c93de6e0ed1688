import { callHost } from './call-host'
import { type EventObserver, subscribeToEvents } from './connection'
import { hostCalls, type RealtimeRequest } from './host-calls'
import { logError } from './logger'

/** Subscribes to a realtime topic, and returns a function that unsubscribes. Observers of the same channel share one subscription. */
export function subscribe(request: RealtimeRequest, observer: Observer): () => void {
  const { channelName } = request
  const channel = channels.get(channelName) ?? { observers: new Set() }
  channels.set(channelName, channel)
  channel.observers.add(observer)

  callHost(hostCalls.realtime, request).then(
    () => {
      if (channels.get(channelName) !== channel) return // all observers have already unsubscribed
      channel.cancel = subscribeToEvents(channelName, {
        event: text => notify(channel, 'event', text),
        error(error) {
          logError('RealtimeListener', error)
          channel.cancel?.()
          notify(channel, 'error', error)
        },
        end() {
          channels.delete(channelName)
          notify(channel, 'end', undefined)
        },
      })
      observer.subscribed?.()
    },
    error => {
      if (channel.observers.has(observer)) observer.error?.(error) // already logged
    },
  )

  return () => {
    channel.observers.delete(observer)
    if (channel.observers.size > 0 || channels.get(channelName) !== channel) return
    channels.delete(channelName)
    channel.cancel?.()
  }
}

interface Observer extends Partial<EventObserver> {
  /** Called when the host has confirmed the subscription. */
  subscribed?(): void
}

interface Channel {
  readonly observers: Set<Observer>
  cancel?: () => void
}
const channels = new Map<string, Channel>()

function notify<K extends keyof EventObserver>(channel: Channel, type: K, value: Parameters<EventObserver[K]>[0]) {
  for (const observer of [...channel.observers]) (observer[type] as ((value: unknown) => void) | undefined)?.(value)
}
