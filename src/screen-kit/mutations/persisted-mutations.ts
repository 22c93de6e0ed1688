import { deviceStorage } from '../../host-bridge/device-storage'
import { ApiError } from '../../host-bridge/request-errors'
import { array, nested, number, record, string, unknown } from '../../records'
import type { Page } from '../navigation/page'
import { inputKey, isFresh } from './input-key'
import type { Mutation, MutationResult } from './mutation'
import { NotSentError, UnconfirmedError } from './mutation-errors'

/** Stores mutations in localStorage, so that a page that pays when it opens doesn't pay again after a crash of the WebView. */
export class PersistedMutations {
  /** Read from the storage when they are first needed. */
  private entries?: readonly Entry[]

  constructor(
    /** What the mutations do, such as "redeem". */
    private readonly kind: string,
    /** Milliseconds for which each mutation is stored. By default, only the latest one is stored, until the next one starts. */
    private readonly lifetime?: number,
  ) {
    this.save() // deletes expired mutations
  }

  /**
   * Runs a mutation and returns its data. If an equal mutation is already running, returns the data of that one. After a crash, the first
   * call with the input of a stored mutation also returns its data.
   */
  async runOrRestore<T>(
    mutation: Mutation<T>,
    input: unknown,
    run: () => Promise<T>,
    /** Selects the response data to store. */
    serialize: (data: T) => unknown = data => data,
  ): Promise<T> {
    const key = inputKey(input)
    const entries = this.readEntries()
    const equal = entries.find(entry => entry.inputKey === key && (entry.running || entry.isRestorable))
    if (equal?.running) {
      equal.running.isShownOnOtherPage = true
      mutation.isSent = true
      const result = await equal.running.result
      if (result.state === 'unknown') mutation.isAccepted = result.isAccepted
      return dataOf(result as MutationResult<T>) // mutations of one kind return the same type
    }
    if (equal) {
      equal.isRestorable = false
      this.deleteAfterVisit(equal, mutation.page)
      if (equal.rejection) throw new ApiError(equal.rejection.code, equal.rejection.message)
      if (equal.data === undefined) throw new UnconfirmedError()
      return equal.data as T // stored below, by a mutation of the same kind
    }

    const entry: Entry = { inputKey: key, createdAt: Date.now(), running: mutation }
    // A new mutation shows that the user has moved on, and may want to repeat a payment from before the crash.
    this.entries = [...(this.lifetime ? entries.filter(({ isRestorable }) => !isRestorable) : []), entry]
    mutation.onResult(result => {
      entry.running = undefined
      if (result.state === 'succeeded') entry.data = serialize(result.data)
      if (result.state === 'rejected') {
        if (result.error instanceof NotSentError) return this.delete(entry)
        entry.rejection = new Rejection(result.error)
      }
      this.save()
    })
    mutation.result.then(() => this.deleteAfterVisit(entry, mutation.page))
    this.save()
    return run()
  }

  /** After the user has left all pages of the visit, an equal mutation is a new one. */
  private async deleteAfterVisit(entry: Entry, page: Page) {
    await page.untilVisitEnds()
    this.delete(entry)
  }

  private delete(entry: Entry) {
    this.entries = this.entries?.filter(other => other !== entry)
    this.save()
  }

  /** Deletes the stored mutations, so that equal ones can run. Call this function when the user confirms again. */
  forget() {
    deviceStorage.delete(this.storageKey)
    this.entries = undefined
  }

  private readEntries(): readonly Entry[] {
    const { lifetime = Number.POSITIVE_INFINITY } = this
    this.entries ??= (deviceStorage.read(this.storageKey, array(nested(PersistedMutation))) ?? []).map(
      ({ inputKey, data, rejection, createdAt }) => ({ inputKey, data, rejection, createdAt, isRestorable: true }),
    )
    return this.entries.filter(({ createdAt }) => isFresh(createdAt, lifetime))
  }

  private save() {
    deviceStorage.write(
      this.storageKey,
      this.readEntries().map(entry => new PersistedMutation(entry)),
    )
  }

  private get storageKey() {
    return `ordered: ${this.kind}`
  }
}

class Rejection extends record('Rejection', { code: string, message: string }) {}

class PersistedMutation extends record('PersistedMutation', {
  inputKey: string.from('order'),
  data: unknown.from('result').optional(),
  rejection: nested(Rejection).optional(),
  createdAt: number.from('at'),
}) {}

interface Entry {
  readonly inputKey: string
  readonly createdAt: number
  /** The response data. Undefined if the mutation was rejected, or its result is unknown. */
  data?: unknown
  /** Why the backend has rejected the mutation. */
  rejection?: Rejection
  /** Undefined after the mutation has ended. */
  running?: Pick<Mutation<unknown>, 'result' | 'isShownOnOtherPage'>
  /** True if the mutation is from before a crash, and no page has shown its data yet. */
  isRestorable?: boolean
}

function dataOf<T>(result: MutationResult<T>): T {
  if (result.state === 'succeeded') return result.data
  throw result.state === 'rejected' ? result.error : new UnconfirmedError()
}
