import { createStore } from 'zustand/vanilla'
import type { NumericId } from '../../../records'
import { createEmitter } from '../../../screen-kit/navigation/emitter'
import { flowState } from '../../../screen-kit/navigation/flow-state'

/** The tags of accepted missions, for the home, where they stand as well. */
export const acceptedMissions = flowState(() => createStore(() => ({ tags: new Map<NumericId, string>() })))

/** Sent when a mission was accepted: the list of all missions is read anew. */
export const missionAccepted = createEmitter()
