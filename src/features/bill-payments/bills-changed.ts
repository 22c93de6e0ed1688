import { createEmitter } from '../../screen-kit/navigation/emitter'

/** Emitted after a bill was paid, saved, renamed or deleted, so that pages refetch their data. */
export const billsChanged = createEmitter()
