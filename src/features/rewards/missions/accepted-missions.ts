import { createStore } from 'zustand/vanilla'
import type { IdNumber } from '../../../records'
import { flow } from '../../../screen-kit/navigation/flow'
import { signal } from '../../../screen-kit/navigation/signal'

/** The tags of accepted missions, for the home, where they stand as well. */
export const acceptedMissions = flow(() => createStore(() => ({ tags: new Map<IdNumber, string>() })))

/** Sent when a mission was accepted: the list of all missions is read anew. */
export const missionAccepted = signal()
