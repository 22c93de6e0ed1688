import { createEmitter } from '../../screen-kit/navigation/emitter'

/** Emitted after a mutation that changes the data of the rewards home page, such as a redemption. */
export const rewardsChanged = createEmitter()
