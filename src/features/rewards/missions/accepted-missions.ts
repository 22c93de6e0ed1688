import { createStore } from 'zustand/vanilla'
import type { NumericId } from '../../../records'
import { createEmitter } from '../../../screen-kit/navigation/emitter'
import { flowState } from '../../../screen-kit/navigation/flow-state'

/** Tags that replace those of missions that the user has accepted, until the home page closes. */
export const acceptedMissions = flowState(() => createStore(() => ({ tags: new Map<NumericId, string>() })))

export const missionAccepted = createEmitter()
