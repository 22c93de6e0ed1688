import type { Entry } from './journal'
import type { Answer } from './module-connection'

/** What is planned for calls to come: each plan meets the next call that it fits, once. */
export class NextCalls {
  private readonly plans: Plan[] = []

  plan(plan: Plan) {
    this.plans.push(plan)
  }

  /** The answer that was planned for this call, perhaps only after a while; without a plan, the usual one. */
  async answer(call: Entry, carryOut: () => Promise<Answer>): Promise<Answer> {
    const isReport = call.kind === 'log' || call.kind === 'event' // these may quote any path
    const index = this.plans.findIndex(
      ({ what }) => call.name === what || (!isReport && (what === undefined || call.subject?.includes(what))),
    )
    const [plan] = index < 0 ? [] : this.plans.splice(index, 1)
    await plan?.until
    if (!plan || (plan.until && plan.failure === undefined)) return carryOut()
    if (plan.isLost) await carryOut()
    if (plan.failure === undefined) return { result: plan.reply }
    const refusal = plan.what === call.name ? undefined : refusals[call.name]?.(plan.failure)
    return refusal ? { result: JSON.stringify(refusal) } : { error: { code: 'error', message: plan.failure } }
  }
}

interface Plan {
  /** A method, a message id or a part of a backend path; without it, any call but logs and events. */
  readonly what: string | undefined
  readonly failure?: string
  readonly reply?: unknown
  readonly until?: Promise<void>
  /** It is carried out all the same. */
  readonly isLost?: boolean
}

/** These calls can also go well and bring back a refusal. */
const refusals: Record<string, (message: string) => object> = {
  makeRequestMethod: message => ({ message, requestResultType: 'error' }),
  customMessageMethod: message => ({ message, resultType: 'error' }),
}
