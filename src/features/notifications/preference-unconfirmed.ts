import { createEmitter } from '../../screen-kit/navigation/emitter'

/** Emitted if the backend may not have saved a preference, so that the settings page refetches the current one. */
export const preferenceUnconfirmed = createEmitter()
