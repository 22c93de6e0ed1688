import { createEmitter } from '../navigation/emitter'
import type { Page } from '../navigation/page'

/** Emits after each mutation, so that other pages refetch their data. The payload is the page that ran the mutation. */
export const dataChanged = createEmitter<Page>()
