import { createStore } from 'zustand/vanilla'
import type { NumericId } from '../../../records'
import { createEmitter } from '../../../screen-kit/navigation/emitter'
import { flowState } from '../../../screen-kit/navigation/flow-state'

/** The changed tags of missions that the user has just accepted. */
export const acceptedMissions = flowState(() => createStore(() => ({ tags: new Map<NumericId, ChangedTag>() })))

interface ChangedTag {
  readonly before?: string
  readonly after: string
}

export const missionAccepted = createEmitter()
