import { type CorrelationIds, isForAnotherMutation } from '../../screen-kit/mutations/subscribe-to-topic'
import type { Page } from '../../screen-kit/navigation/page'

interface Topic {
  readonly channel: string
  readonly correlationIds: CorrelationIds
  /** An order waits for its word. */
  isAwaited(): boolean
  /** Nobody will say any more how that order has ended. */
  giveUp(): void
}

/** What a page listens to. It ends with the page, unless an order waits for it whose press has led on to another page. */
export class TopicSubscriptions {
  hasNavigated = false
  private readonly stops = new Map<Topic, () => void>()

  constructor(page: Page) {
    page.onClose(() => {
      for (const topic of this.stops.keys()) if (!this.hasNavigated || !topic.isAwaited()) this.stop(topic)
    })
  }

  /**
   * What the page has listened to before ends, unless an order still waits for its word. On one channel, words for two orders are told
   * apart only by the orders' marks.
   */
  replace(topic: Topic, listen: () => () => void) {
    for (const other of this.stops.keys()) {
      const isHeard =
        other.channel !== topic.channel || isForAnotherMutation(other.correlationIds, topic.correlationIds)
      if (other.isAwaited() && isHeard) continue
      this.stop(other)
      other.giveUp()
    }
    this.stops.set(topic, listen())
  }

  stop(topic: Topic) {
    this.stops.get(topic)?.()
    this.stops.delete(topic)
  }
}
