import { useEffect } from 'react'
import { useStore } from 'zustand'
import { createStore, type StoreApi } from 'zustand/vanilla'

/**
 * Loads code when it is first needed: `const formulas = lazyModule(() => import('./evaluate-formula'))`. Unlike React's `lazy`, a failed
 * import is retried the next time, and loaded code can be used synchronously.
 */
export function lazyModule<Code>(importCode: () => Promise<Code>): LazyModule<Code> {
  const state = createStore<LoadState<Code>>(() => ({ failed: false }))
  let loading: Promise<Code> | undefined

  async function load() {
    state.setState({ failed: false })
    try {
      const code = await importCode()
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

/** Loads the code when the component mounts. Re-renders when the code has loaded or failed to load. */
export function useLazyModule<Code>({
  state,
  load,
}: LazyModule<Code>): LoadState<Code> & { retry(): Promise<unknown> } {
  const current = useStore(state)
  const isMissing = current.code === undefined
  const retry = () => load().catch(() => undefined) // an error sets `failed`
  useEffect(() => {
    if (isMissing) load().catch(() => undefined)
  }, [isMissing, load])
  return { ...current, retry }
}

interface LoadState<Code> {
  readonly code?: Code
  readonly failed: boolean
}

interface LazyModule<Code> {
  readonly state: StoreApi<LoadState<Code>>
  /** Undefined until the code has loaded. */
  readonly code: Code | undefined
  load(): Promise<Code>
}
