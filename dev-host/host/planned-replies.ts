import type { JournalEntry } from './journal'
import type { Reply } from './module-connection'

/** Replies that a test or developer has planned, to simulate errors and delays. Each one is used for the next matching call. */
export class PlannedReplies {
  private readonly replies: PlannedReply[] = []

  add(reply: PlannedReply) {
    this.replies.push(reply)
  }

  /** Returns the planned reply to a call. If there is none, executes the call and returns its result. */
  async replyTo(call: JournalEntry, execute: () => Promise<Reply>): Promise<Reply> {
    const isReport = call.kind === 'log' || call.kind === 'event' // these texts may contain the path of another call
    const index = this.replies.findIndex(
      ({ target }) => call.name === target || (!isReport && (target === undefined || call.subject?.includes(target))),
    )
    const [planned] = index < 0 ? [] : this.replies.splice(index, 1)
    await planned?.released
    if (!planned || (planned.released && planned.failure === undefined)) return execute()
    if (planned.isReplyLost) await execute()
    if (planned.failure === undefined) return { result: await planned.reply }
    const errorReply = planned.target === call.name ? undefined : errorReplies[call.name]?.(planned.failure)
    return errorReply ? { result: JSON.stringify(errorReply) } : { error: { code: 'error', message: planned.failure } }
  }
}

interface PlannedReply {
  /** A method, a message ID or a part of a request's path. If undefined, any call matches, except logs and analytics events. */
  readonly target: string | undefined
  readonly failure?: string
  readonly reply?: unknown
  /** The call waits until this promise resolves. */
  readonly released?: Promise<void>
  /** Executes the call, but replies with an error, as if the reply was lost. */
  readonly isReplyLost?: boolean
}

/** These methods report an error in the result of a successful call. */
const errorReplies: Record<string, (message: string) => object> = {
  makeRequestMethod: message => ({ message, requestResultType: 'error' }),
  customMessageMethod: message => ({ message, resultType: 'error' }),
}
