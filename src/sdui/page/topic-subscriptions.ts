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

/**
 * The realtime topics to which a page is subscribed. It unsubscribes when it closes. If another page has replaced it, only the topics of
 * pending mutations are kept.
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
   * Subscribes to a topic, and unsubscribes from the previous ones. Keeps the topic of a pending mutation, if its statuses can't be
   * confused with those of the new topic.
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
