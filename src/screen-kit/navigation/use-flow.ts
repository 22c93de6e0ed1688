import { useStore } from 'zustand'
import type { Flow } from './flow'

/** What a screen needs of its flow's state, drawn anew when that changes. */
export const useFlow = <State, Selected>(flow: Flow<State>, select: (state: State) => Selected) =>
  useStore(flow, select)
