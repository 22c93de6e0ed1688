import { createEmitter } from '../../screen-kit/navigation/emitter'

/** Emitted if it's unknown whether a preference was saved, so that the page refetches the preferences. */
export const preferenceUnconfirmed = createEmitter()
