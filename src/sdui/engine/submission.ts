import { hadNoEffect } from '../../screen-kit/mutations/mutation-errors'

/**
 * - `submitted`: a mutation has sent the form values.
 * - `received`: the request was successful, but hasn't submitted the form.
 * - `unknown`: the request has failed, but the backend may have executed it.
 */
export type RequestOutcome = 'submitted' | 'received' | 'rejected' | 'unknown'

/** The requests that one event of a form sends. */
export class Submission {
  private pendingCount = 0
  private readonly outcomes = new Set<RequestOutcome>()

  /** `onFinished` is called when all requests have ended. A failure is more important than a success. */
  constructor(private readonly onFinished: (outcome: RequestOutcome | undefined) => unknown) {}

  async track<T>(request: Promise<T>, getOutcome: (data: T) => RequestOutcome): Promise<T> {
    this.pendingCount++
    try {
      const data = await request
      this.outcomes.add(getOutcome(data))
      return data
    } catch (error) {
      this.outcomes.add(hadNoEffect(error) ? 'rejected' : 'unknown')
      throw error
    } finally {
      this.pendingCount--
      if (this.pendingCount === 0) this.onFinished(byImportance.find(outcome => this.outcomes.has(outcome)))
    }
  }
}

const byImportance = ['rejected', 'unknown', 'submitted', 'received'] as const
