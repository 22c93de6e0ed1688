import { createStore, type StoreApi } from 'zustand/vanilla'

/**
 * State that the pages of one flow share, such as a draft. It begins anew with the first page of the flow on the stack
 * and ends with the last, covered ones included.
 *
 *     export const pocketDraft = flow(() => ({ name: '' }))
 *     const name = useFlow(pocketDraft, draft => draft.name)
 */
export interface Flow<State = unknown>
  extends Pick<StoreApi<State>, 'getState' | 'setState' | 'subscribe' | 'getInitialState'> {
  /** Called by the navigator for each page of the flow; the returned function ends the page's share. */
  enter(): () => void
  reset(): void
}

export function flow<State extends object>(initial: () => State): Flow<State> {
  const store = createStore<State>(initial)
  let pages = 0
  const reset = () => store.setState(initial(), true)
  return {
    ...store,
    reset,
    enter() {
      if (pages++ === 0) reset()
      return () => void pages--
    },
  }
}
