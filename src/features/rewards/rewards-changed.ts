import { createEmitter } from '../../screen-kit/navigation/emitter'

/** Sent when the module itself has changed what a rewards home shows. */
export const rewardsChanged = createEmitter()
