import { type StoreApi, useStore } from 'zustand'
import type { FlowState } from './flow-state'
import { usePage } from './use-page'

/** What a screen needs of its flow's state, drawn anew when that changes. */
export const useFlowState = <State, Selected>(flow: FlowState<StoreApi<State>>, select: (state: State) => Selected) =>
  useStore(flow.get(usePage().page), select)
