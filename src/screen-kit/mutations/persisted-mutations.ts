import { deviceStorage } from '../../host-bridge/device-storage'
import { files } from '../../host-bridge/files'
import { array, nested, number, record, string, unknown } from '../../records'
import { inputKey, isFresh } from './input-key'
import type { Mutation, MutationResult } from './mutation'
import { UnconfirmedError } from './mutation-errors'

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
      return dataOf((await equal.running.result) as MutationResult<T>) // mutations of one kind return the same type
    }
    if (equal) {
      equal.isRestorable = false
      if (equal.data === undefined) throw new UnconfirmedError()
      return equal.data as T // stored below, by a mutation of the same kind
    }

    const entry: Entry = { inputKey: key, createdAt: Date.now(), running: mutation }
    // A new mutation shows that the user has moved on, and may want to repeat a payment from before the crash.
    this.entries = [...(this.lifetime ? entries.filter(({ isRestorable }) => !isRestorable) : []), entry]
    mutation.result.then(result => {
      entry.running = undefined
      if (result.state === 'succeeded') entry.data = serialize(result.data)
      if (result.state === 'rejected') this.entries = this.entries?.filter(other => other !== entry)
      this.save()
    })
    if (!this.save()) {
      await files.keepLatest('', 0) // clears the file cache to make room
      this.save()
    }
    return run()
  }

  /** Deletes the stored mutations, so that equal ones can run. Call this function when the user confirms again. */
  forget() {
    deviceStorage.delete(this.storageKey)
    this.entries = undefined
  }

  private readEntries(): readonly Entry[] {
    const { lifetime = Number.POSITIVE_INFINITY } = this
    this.entries ??= (deviceStorage.read(this.storageKey, array(nested(PersistedMutation))) ?? []).map(
      ({ inputKey, data, createdAt }) => ({ inputKey, data, createdAt, isRestorable: true }),
    )
    return this.entries.filter(({ createdAt }) => isFresh(createdAt, lifetime))
  }

  /** Returns false if the storage is full. */
  private save() {
    return deviceStorage.write(
      this.storageKey,
      this.readEntries().map(entry => new PersistedMutation(entry)),
    )
  }

  private get storageKey() {
    return `ordered: ${this.kind}`
  }
}

class PersistedMutation extends record('PersistedMutation', {
  inputKey: string.from('order'),
  data: unknown.from('result').optional(),
  createdAt: number.from('at'),
}) {}

interface Entry {
  readonly inputKey: string
  readonly createdAt: number
  /** The response data. Undefined if the result is unknown. */
  data?: unknown
  /** Undefined after the mutation has ended. */
  running?: Pick<Mutation<unknown>, 'result' | 'isShownOnOtherPage'>
  /** True if the mutation is from before a crash, and no page has shown its data yet. */
  isRestorable?: boolean
}

function dataOf<T>(result: MutationResult<T>): T {
  if (result.state === 'succeeded') return result.data
  throw result.state === 'rejected' ? result.error : new UnconfirmedError()
}
