import { delay } from '../../src/host-bridge/call-host'
import type { DevelopmentHost } from './development-host'

/** Simulates realtime events. The module subscribes to a topic, and then listens to the topic's channel. */
export class Streams {
  private readonly topics = new Map<string, Topic>()
  private readonly listeners = new Map<string, AbortController>()

  constructor(private readonly host: DevelopmentHost) {}

  subscribe(topic: Topic) {
    this.topics.set(topic.channelName, topic)
  }

  listen(channel: string) {
    this.cancel(channel)
    const listener = new AbortController()
    this.listeners.set(channel, listener)
    void this.sendEvents(channel, listener.signal)
  }

  cancel(channel: string) {
    this.listeners.get(channel)?.abort()
    this.listeners.delete(channel)
  }

  close() {
    for (const channel of [...this.listeners.keys()]) this.cancel(channel)
  }

  /** Sends an event on a channel. An object is converted to JSON. */
  emit(channel: string, event: unknown) {
    this.host.sendEvent(channel, { event: typeof event === 'string' ? event : JSON.stringify(event) })
  }

  private async sendEvents(channel: string, listener: AbortSignal) {
    const topic = this.topics.get(channel)
    const { realtime, eventInterval } = this.host.settings
    const end = () => this.host.sendEvent(channel, { end: true })

    if (realtime === 'ends') return end()
    if (realtime === 'fails')
      return this.host.sendEvent(channel, { error: { code: 'lost', message: 'Connection lost' } })
    const events = topic && realtime === 'answers' ? this.host.backend.getEvents(topic.path) : []
    for (const event of events) {
      await delay(eventInterval)
      if (listener.aborted) return
      this.emit(channel, event)
    }
    if (!topic?.timeout) return
    await delay(topic.timeout)
    if (listener.aborted) return
    if (events.length === 0) this.emit(channel, { state: 'CONNECTION_CLOSED' })
    end()
  }
}

export interface Topic {
  readonly channelName: string
  readonly path: string
  /** Milliseconds until the host closes the channel. */
  readonly timeout: number | null
}
