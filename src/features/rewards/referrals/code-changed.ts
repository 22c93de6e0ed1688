import { createEmitter } from '../../../screen-kit/navigation/emitter'

/** Emitted after a mutation that changes the user's referral code. */
export const codeChanged = createEmitter()
