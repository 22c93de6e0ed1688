import { createStore } from 'zustand/vanilla'
import type { NumericId } from '../../../records'
import { createEmitter } from '../../../screen-kit/navigation/emitter'
import { flowState } from '../../../screen-kit/navigation/flow-state'

/** Tags of missions that the user has just accepted, such as "Accepted". The home page shows them until its data is refetched. */
export const acceptedMissions = flowState(() => createStore(() => ({ tags: new Map<NumericId, string>() })))

/** Emitted after the user has accepted a mission. Other pages then refetch their missions. */
export const missionAccepted = createEmitter()
