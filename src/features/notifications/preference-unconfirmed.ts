import { createEmitter } from '../../screen-kit/navigation/emitter'

/** Emitted if it's unknown whether a preference was saved. The settings page then refetches the preferences. */
export const preferenceUnconfirmed = createEmitter()
