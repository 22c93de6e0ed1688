import { type CorrelationIds, isForAnotherMutation } from '../../screen-kit/mutations/subscribe-to-topic'
import type { Page } from '../../screen-kit/navigation/page'

interface Topic {
  readonly channel: string
  readonly correlationIds: CorrelationIds
  /** Returns true while a mutation waits for its final status. */
  isAwaited(): boolean
  /** Stops waiting. The result of the mutation is then unknown. */
  timeOut(): void
}

/** The realtime topics to which a page is subscribed. */
export class TopicSubscriptions {
  /** True if an action has replaced the page with another one. Pending mutations then continue to wait for their status. */
  hasNavigated = false
  private readonly unsubscribers = new Map<Topic, () => void>()

  constructor(page: Page) {
    page.onClose(() => {
      for (const topic of this.unsubscribers.keys()) if (!this.hasNavigated || !topic.isAwaited()) this.stop(topic)
    })
  }

  /** Subscribes to a topic, and unsubscribes from the others, except those of pending mutations. */
  replace(topic: Topic, subscribe: () => () => void) {
    for (const other of this.unsubscribers.keys()) {
      const isDistinguishable =
        other.channel !== topic.channel || isForAnotherMutation(other.correlationIds, topic.correlationIds)
      if (other.isAwaited() && isDistinguishable) continue
      this.stop(other)
      other.timeOut()
    }
    this.unsubscribers.set(topic, subscribe())
  }

  stop(topic: Topic) {
    this.unsubscribers.get(topic)?.()
    this.unsubscribers.delete(topic)
  }
}
