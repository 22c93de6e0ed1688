import { type StoreApi, useStore } from 'zustand'
import type { Flow } from './flow'
import { usePage } from './use-page'

/** What a screen needs of its flow's state, drawn anew when that changes. */
export const useFlow = <State, Selected>(flow: Flow<StoreApi<State>>, select: (state: State) => Selected) =>
  useStore(flow.of(usePage().page), select)
