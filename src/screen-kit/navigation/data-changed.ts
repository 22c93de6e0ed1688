import { createEmitter } from './emitter'
import type { Page } from './page'

/** Emits after each mutation, and when a page has received newer data, so that other pages refetch theirs. The payload is this page. */
export const dataChanged = createEmitter<Page>()
