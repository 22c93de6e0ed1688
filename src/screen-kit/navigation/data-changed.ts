import { createEmitter } from './emitter'
import type { Page } from './page'

/** Emits after each mutation, so that other pages refetch their data. The payload is the page that ran the mutation. */
export const dataChanged = createEmitter<Page>()
