import { createEmitter } from '../../screen-kit/navigation/emitter'

/** A bill was paid, saved, renamed or deleted: pages that show what is due or was paid load it anew. */
export const billsChanged = createEmitter()
