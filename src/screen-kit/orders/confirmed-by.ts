import type { RealtimeRequest } from '../../host-bridge/host-calls'
import { logError } from '../../host-bridge/logger'
import type { Readable, ReadBy } from '../../records'
import { type Order, UnconfirmedError } from './order'
import { listenToTopic, type OrderMarks } from './topic'

interface Options<Status> {
  /** Milliseconds. The host gives up on a topic after 30 seconds; this is a little more. */
  readonly patience?: number
  /** Counted instead once the host listens: milliseconds without a word, which each event begins anew. */
  readonly silence?: number
  /** By default, whatever isn't "PENDING" is the end. */
  readonly isEnd?: (status: Status) => boolean
  /** A status of another form is passed over. Otherwise it ends the wait with a failure. */
  readonly skipUnreadable?: boolean
  readonly marks?: OrderMarks
}

/**
 * Waits for the word of a realtime topic on how something ended that the backend has already accepted:
 *
 *     const status = await confirmedBy(topic, PocketTransactionStatus, order)
 *
 * Without one, nobody knows how it ended, and it must not simply be sent again.
 */
export function confirmedBy<R extends Readable>(
  topic: RealtimeRequest,
  status: R,
  order: Pick<Order<unknown>, 'isLeft' | 'page'>,
  { patience = 32_000, silence, isEnd = () => true, skipUnreadable = false, marks }: Options<ReadBy<R>> = {},
): Promise<ReadBy<R>> {
  return new Promise((resolve, reject) => {
    if (order.isLeft) return reject(new UnconfirmedError())
    const fail = (error: unknown) => {
      stop()
      reject(error)
    }
    const silent = () => fail(new UnconfirmedError())
    const stop = listenToTopic(
      topic,
      { patience, silence, marks },
      {
        hear(event) {
          if (event.state === 'PENDING') return
          try {
            const value = status.read(event) as ReadBy<R> // a readable gives its own values
            if (!isEnd(value)) return
            stop()
            resolve(value)
          } catch (error) {
            logError('Realtime status', error)
            if (!skipUnreadable) fail(error)
          }
        },
        unreadable: fail,
        silent,
      },
    )
    order.page.onClose(() => order.isLeft && silent())
  })
}
