import type { JournalEntry } from './journal'
import type { Reply } from './module-connection'

/** What is planned for calls to come: each plan meets the next call that it fits, once. */
export class PlannedReplies {
  private readonly plans: PlannedReply[] = []

  add(plan: PlannedReply) {
    this.plans.push(plan)
  }

  /** The answer that was planned for this call, perhaps only after a while; without a plan, the usual one. */
  async replyTo(call: JournalEntry, carryOut: () => Promise<Reply>): Promise<Reply> {
    const isReport = call.kind === 'log' || call.kind === 'event' // these may quote any path
    const index = this.plans.findIndex(
      ({ target: what }) => call.name === what || (!isReport && (what === undefined || call.subject?.includes(what))),
    )
    const [plan] = index < 0 ? [] : this.plans.splice(index, 1)
    await plan?.released
    if (!plan || (plan.released && plan.failure === undefined)) return carryOut()
    if (plan.isReplyLost) await carryOut()
    if (plan.failure === undefined) return { result: plan.reply }
    const refusal = plan.target === call.name ? undefined : errorReplies[call.name]?.(plan.failure)
    return refusal ? { result: JSON.stringify(refusal) } : { error: { code: 'error', message: plan.failure } }
  }
}

interface PlannedReply {
  /** A method, a message id or a part of a backend path; without it, any call but logs and events. */
  readonly target: string | undefined
  readonly failure?: string
  readonly reply?: unknown
  readonly released?: Promise<void>
  /** It is carried out all the same. */
  readonly isReplyLost?: boolean
}

/** These calls can also go well and bring back a refusal. */
const errorReplies: Record<string, (message: string) => object> = {
  makeRequestMethod: message => ({ message, requestResultType: 'error' }),
  customMessageMethod: message => ({ message, resultType: 'error' }),
}
