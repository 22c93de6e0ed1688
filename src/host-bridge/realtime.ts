import { callHost } from './call-host'
import { type EventListener, listenToEvents } from './connection'
import { hostCalls, type RealtimeRequest } from './host-calls'
import { logError } from './logger'

/**
 * Asks the host for a topic and hears its events until the returned function is called. Several may listen to one
 * channel: each hears every event once, and the last to leave ends it.
 */
export function subscribe(request: RealtimeRequest, listener: Listener): () => void {
  const { channelName } = request
  const channel = channels.get(channelName) ?? { listeners: new Set() }
  channels.set(channelName, channel)
  channel.listeners.add(listener)

  callHost(hostCalls.realtime, request).then(
    () => {
      if (channels.get(channelName) !== channel) return // left before the host answered
      channel.cancel = listenToEvents(channelName, {
        event: text => tell(channel, 'event', text),
        error(error) {
          logError('RealtimeListener', error)
          channel.cancel?.()
          tell(channel, 'error', error)
        },
        end() {
          channels.delete(channelName)
          tell(channel, 'end', undefined)
        },
      })
      listener.begin?.()
    },
    error => {
      if (channel.listeners.has(listener)) listener.error?.(error) // logged already
    },
  )

  return () => {
    channel.listeners.delete(listener)
    if (channel.listeners.size > 0 || channels.get(channelName) !== channel) return
    channels.delete(channelName)
    channel.cancel?.()
  }
}

interface Listener extends Partial<EventListener> {
  /** From now on the host tells what happens. */
  begin?(): void
}

interface Channel {
  readonly listeners: Set<Listener>
  cancel?: () => void
}
const channels = new Map<string, Channel>()

function tell<K extends keyof EventListener>(channel: Channel, what: K, value: Parameters<EventListener[K]>[0]) {
  for (const listener of [...channel.listeners]) (listener[what] as ((value: unknown) => void) | undefined)?.(value)
}
