import type { JournalEntry } from './journal'
import type { Reply } from './module-connection'

/** Overrides the replies to future calls, for tests and for the panel. Each override applies once, to the next matching call. */
export class PlannedReplies {
  private readonly replies: PlannedReply[] = []

  add(reply: PlannedReply) {
    this.replies.push(reply)
  }

  /** Returns the planned reply to a call. Without one, executes the call and returns its result. */
  async replyTo(call: JournalEntry, execute: () => Promise<Reply>): Promise<Reply> {
    const isReport = call.kind === 'log' || call.kind === 'event' // may contain the path of another call
    const index = this.replies.findIndex(
      ({ target }) => call.name === target || (!isReport && (target === undefined || call.subject?.includes(target))),
    )
    const [planned] = index < 0 ? [] : this.replies.splice(index, 1)
    await planned?.released
    if (!planned || (planned.released && planned.failure === undefined)) return execute()
    if (planned.isReplyLost) await execute()
    if (planned.failure === undefined) return { result: planned.reply }
    const errorReply = planned.target === call.name ? undefined : errorReplies[call.name]?.(planned.failure)
    return errorReply ? { result: JSON.stringify(errorReply) } : { error: { code: 'error', message: planned.failure } }
  }
}

interface PlannedReply {
  /** A method, a message id or part of a backend path. Undefined matches any call except logs and analytics events. */
  readonly target: string | undefined
  readonly failure?: string
  readonly reply?: unknown
  /** The reply is delayed until this promise resolves. */
  readonly released?: Promise<void>
  /** Executes the call before it fails. */
  readonly isReplyLost?: boolean
}

/** Replies to these methods can contain an error although the call itself has succeeded. */
const errorReplies: Record<string, (message: string) => object> = {
  makeRequestMethod: message => ({ message, requestResultType: 'error' }),
  customMessageMethod: message => ({ message, resultType: 'error' }),
}
