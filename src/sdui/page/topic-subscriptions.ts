import { type CorrelationIds, isForAnotherMutation } from '../../screen-kit/mutations/subscribe-to-topic'
import type { Page } from '../../screen-kit/navigation/page'

interface Topic {
  readonly channel: string
  readonly correlationIds: CorrelationIds
  /** Returns true while a mutation waits for its final status. */
  isAwaited(): boolean
  /** Ends the waiting mutation, whose result is then unknown. */
  timeOut(): void
}

/**
 * The realtime topics to which a page is subscribed. The page unsubscribes when it closes, unless an action has replaced the page while a
 * mutation still waits for its final status.
 */
export class TopicSubscriptions {
  /** True if an action of the page has replaced it by another page. */
  hasNavigated = false
  private readonly unsubscribers = new Map<Topic, () => void>()

  constructor(page: Page) {
    page.onClose(() => {
      for (const topic of this.unsubscribers.keys()) if (!this.hasNavigated || !topic.isAwaited()) this.stop(topic)
    })
  }

  /**
   * Subscribes to a topic and unsubscribes from the previous ones. A topic for which a mutation is waiting is kept, if its statuses can be
   * distinguished from those of the new one.
   */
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
