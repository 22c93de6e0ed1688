import { deviceStorage } from '../../host-bridge/device-storage'
import { files } from '../../host-bridge/files'
import { number, record, string, unknown } from '../../records'
import { inputKey, isFresh } from './input-key'
import type { Mutation, MutationResult } from './mutation'
import { UnconfirmedError } from './mutation-errors'

/** Stores mutations in localStorage, so that a page that pays when it opens doesn't pay again after a crash of the WebView. */
export const persistedMutations = {
  /** Runs a mutation and returns its data. If an equal mutation is already running or stored, returns the data of that one. */
  async runOrRestore<T>(mutation: Mutation<T>, options: PersistOptions<T>, run: () => Promise<T>): Promise<T> {
    const { kind, input, lifetime = Number.POSITIVE_INFINITY } = options
    const key = inputKey(input)
    const latest = latestMutations.get(kind)
    if (latest?.running && latest.key === key) {
      latest.running.isShownOnOtherPage = true
      return dataOf((await latest.running.result) as MutationResult<T>) // mutations of one kind return the same type
    }
    // Only the first mutation after a page load can repeat the stored one. Later, an equal input means a new mutation.
    const persisted = latest ? undefined : deviceStorage.read(storageKey(kind), PersistedMutation)
    if (persisted?.inputKey === key && isFresh(persisted.createdAt, lifetime)) {
      if (persisted.data === undefined) throw new UnconfirmedError()
      return persisted.data as T // `persistResult` has stored data of this type
    }
    persistResult(mutation, options, key)
    if (!save(kind, key)) {
      await files.keepLatest('', 0) // clears the file cache to make room
      save(kind, key)
    }
    return run()
  },
  /** Deletes the stored mutation, so that an equal one can run. Call this function when the user confirms again. */
  forget(kind: string) {
    latestMutations.delete(kind)
    deviceStorage.delete(storageKey(kind))
  },
}

interface PersistOptions<T> {
  /** What the mutation does, such as "redeem". Only the latest mutation of each kind is stored. */
  readonly kind: string
  /** Identifies the mutation: a mutation of the same kind with an equal input doesn't run again. */
  readonly input: unknown
  /** Selects the response data to store. Default: all data. */
  readonly serialize?: (data: T) => unknown
  /** Milliseconds until a stored mutation expires. Default: never. */
  readonly lifetime?: number
}

class PersistedMutation extends record('PersistedMutation', {
  inputKey: string.from('order'),
  data: unknown.from('result').optional(),
  createdAt: number.from('at'),
}) {}

/** The latest mutation of each kind since this page load. */
const latestMutations = new Map<string, LatestMutation>()

interface LatestMutation {
  readonly key: string
  /** Undefined after the mutation has ended. */
  running?: Pick<Mutation<unknown>, 'result' | 'isShownOnOtherPage'>
}

function persistResult<T>(mutation: Mutation<T>, { kind, serialize = data => data }: PersistOptions<T>, key: string) {
  const latest: LatestMutation = { key, running: mutation }
  latestMutations.set(kind, latest)
  mutation.result.then(result => {
    if (latestMutations.get(kind) !== latest) return // a later mutation has replaced it
    latest.running = undefined
    if (result.state === 'succeeded') save(kind, key, serialize(result.data))
    if (result.state === 'rejected') persistedMutations.forget(kind)
  })
}

function dataOf<T>(result: MutationResult<T>): T {
  if (result.state === 'succeeded') return result.data
  throw result.state === 'rejected' ? result.error : new UnconfirmedError()
}

const storageKey = (kind: string) => `ordered: ${kind}`

const save = (kind: string, key: string, data?: unknown) =>
  deviceStorage.write(storageKey(kind), new PersistedMutation({ inputKey: key, data, createdAt: Date.now() }))
