import { files } from '../../host-bridge/files'
import { number, record, string, unknown } from '../../records'
import type { Mutation, MutationResult } from './mutation'
import { UnconfirmedError } from './mutation-errors'
import { inputKey, isFresh, mutationStorage } from './mutation-storage'

/**
 * For mutations that run when a page opens. The host may open the same page again, also after the WebView was killed or reloaded, and
 * the mutation must not run twice. The latest mutation of each kind is persisted for this.
 */
export const persistedMutations = {
  /** Runs the mutation, unless an equal one is running or was persisted before this page load. Then it returns that one's data. */
  async runOnce<T>(mutation: Mutation<T>, options: RunOnceOptions<T>, run: () => Promise<T>): Promise<T> {
    const { kind, input, lifetime = Number.POSITIVE_INFINITY } = options
    const key = inputKey(input)
    const latest = latestMutations.get(kind)
    if (latest?.running && latest.key === key) {
      latest.running.isShownOnOtherPage = true
      return dataOf((await latest.running.result) as MutationResult<T>) // equal inputs have equal types
    }
    // If the latest mutation has ended since this page load, the user has started another one.
    const persisted = latest ? undefined : mutationStorage.read(storageKey(kind), PersistedMutation)
    if (persisted?.inputKey === key && isFresh(persisted.createdAt, lifetime)) {
      if (persisted.data === undefined) throw new UnconfirmedError()
      return persisted.data as T // saved by `persistResult`
    }
    persistResult(mutation, options, key)
    if (!save(kind, key)) {
      await files.keepLatest('', 0) // clears the file cache to make room
      save(kind, key)
    }
    return run()
  },
  /** Call it when the user confirms again: the next mutation of this kind runs even if its input is the same. */
  forget(kind: string) {
    latestMutations.delete(kind)
    mutationStorage.delete(storageKey(kind))
  },
}

interface RunOnceOptions<T> {
  readonly kind: string
  /** Two mutations of a kind with equal inputs are the same mutation. */
  readonly input: unknown
  /** Returns the part of the data to persist, as JSON. Default: all of it. */
  readonly serialize?: (data: T) => unknown
  /** Milliseconds after which a persisted mutation no longer counts. */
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
  /** Undefined after it has ended. */
  running?: Pick<Mutation<unknown>, 'result' | 'isShownOnOtherPage'>
}

function persistResult<T>(mutation: Mutation<T>, { kind, serialize = data => data }: RunOnceOptions<T>, key: string) {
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
  mutationStorage.write(storageKey(kind), new PersistedMutation({ inputKey: key, data, createdAt: Date.now() }))
