import { createEmitter } from '../../screen-kit/navigation/emitter'

/** Sent while nobody knows whether a choice was saved. Once it was, its page knows without asking. */
export const preferenceUnconfirmed = createEmitter()
