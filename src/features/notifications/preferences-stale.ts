import { createEmitter } from '../../screen-kit/navigation/emitter'

/** Emitted when the result of a change is unknown, so that the page refetches the preferences. */
export const preferencesStale = createEmitter()
