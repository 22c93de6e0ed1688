import { createEmitter } from '../../screen-kit/navigation/emitter'

/** Emitted when a change may or may not have been saved, so that the page refetches the preferences. */
export const preferencesStale = createEmitter()
