import { createStore } from 'zustand/vanilla'
import type { NumericId } from '../../../records'
import { createEmitter } from '../../../screen-kit/navigation/emitter'
import { flowState } from '../../../screen-kit/navigation/flow-state'

/** Tags of the missions that the user has accepted. They replace the older tags on the home. */
export const acceptedMissions = flowState(() => createStore(() => ({ tags: new Map<NumericId, string>() })))

/** Emitted after the user has accepted a mission. Pages with missions then refetch them. */
export const missionAccepted = createEmitter()
