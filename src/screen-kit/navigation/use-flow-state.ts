import { type StoreApi, useStore } from 'zustand'
import type { FlowState } from './flow-state'
import { usePage } from './use-page'

/** Returns a value from the flow state of the current page, and re-renders the component when that value changes. */
export const useFlowState = <State, Selected>(flow: FlowState<StoreApi<State>>, select: (state: State) => Selected) =>
  useStore(flow.get(usePage().page), select)
