import { createEmitter } from '../../../screen-kit/navigation/emitter'

/** Emitted after the user has changed the referral code. */
export const codeChanged = createEmitter()
