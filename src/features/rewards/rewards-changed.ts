import { createEmitter } from '../../screen-kit/navigation/emitter'

/** Emitted after the data of the rewards home page has changed. */
export const rewardsChanged = createEmitter()
