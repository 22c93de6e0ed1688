import { createEmitter } from '../navigation/emitter'
import type { Page } from '../navigation/page'

/** Emits after each mutation that may have changed the data of other pages. The value is the page that has run the mutation. */
export const dataChanged = createEmitter<Page>()
