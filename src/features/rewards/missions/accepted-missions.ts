import { createStore } from 'zustand/vanilla'
import type { NumericId } from '../../../records'
import { createEmitter } from '../../../screen-kit/navigation/emitter'
import { flowState } from '../../../screen-kit/navigation/flow-state'

/** New tags of the missions that the user has accepted. The home shows them instead of the tags that it has loaded. */
export const acceptedMissions = flowState(() => createStore(() => ({ tags: new Map<NumericId, string>() })))

/** Emitted after the user has accepted a mission. Pages with missions then refetch them. */
export const missionAccepted = createEmitter()
