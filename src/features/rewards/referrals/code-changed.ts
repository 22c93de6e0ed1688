import { createEmitter } from '../../../screen-kit/navigation/emitter'

/** Sent when the user's invitation code may have become another one. */
export const codeChanged = createEmitter()
