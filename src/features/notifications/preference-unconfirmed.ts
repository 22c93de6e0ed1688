import { createEmitter } from '../../screen-kit/navigation/emitter'

/** Emitted when the result of saving a preference is unknown, so that the settings page refetches its data. */
export const preferenceUnconfirmed = createEmitter()
