import { createStore } from 'zustand/vanilla'
import type { NumericId } from '../../../records'
import { createEmitter } from '../../../screen-kit/navigation/emitter'
import { flowState } from '../../../screen-kit/navigation/flow-state'

/** The new tags of accepted missions, such as "Accepted". The home page shows them without waiting for a refetch. */
export const acceptedMissions = flowState(() => createStore(() => ({ tags: new Map<NumericId, string>() })))

/** Emitted after the user has accepted a mission. Other pages then refetch their missions. */
export const missionAccepted = createEmitter()
