import { type StoreApi, useStore } from 'zustand'
import type { FlowState } from './flow-state'
import { usePage } from './use-page'

/** Selects a value from the store that all pages of a flow share. The component re-renders when this value changes. */
export const useFlowState = <State, Selected>(flow: FlowState<StoreApi<State>>, select: (state: State) => Selected) =>
  useStore(flow.get(usePage().page), select)
