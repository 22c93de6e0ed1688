import { useEffect } from 'react'
import { useStore } from 'zustand'
import { createStore, type StoreApi } from 'zustand/vanilla'

/**
 * Code that is loaded when it is first needed: `const sums = onDemand(() => import('./evaluate'))`. Once it is there, it is
 * used without a wait. When it couldn't be loaded, the next need asks for it again; React's `lazy` would fail for good.
 */
export function lazyModule<Code>(fetch: () => Promise<Code>): OnDemand<Code> {
  const state = createStore<Loaded<Code>>(() => ({ failed: false }))
  let loading: Promise<Code> | undefined

  async function load() {
    state.setState({ failed: false })
    try {
      const code = await fetch()
      state.setState({ code })
      return code
    } catch (error) {
      loading = undefined
      state.setState({ failed: true })
      throw error
    }
  }
  return {
    state,
    get code() {
      return state.getState().code
    },
    load() {
      loading ??= load()
      return loading
    },
  }
}

/** For a component that is drawn with it. */
export function useLazyModule<Code>({ state, load }: OnDemand<Code>): Loaded<Code> & { retry(): void } {
  const loaded = useStore(state)
  const isMissing = loaded.code === undefined
  const retry = () => void load().catch(() => undefined) // the state says so
  useEffect(() => {
    if (isMissing) load().catch(() => undefined)
  }, [isMissing, load])
  return { ...loaded, retry }
}

interface Loaded<Code> {
  readonly code?: Code
  readonly failed: boolean
}

interface OnDemand<Code> {
  readonly state: StoreApi<Loaded<Code>>
  /** Once it is there. */
  readonly code: Code | undefined
  load(): Promise<Code>
}
