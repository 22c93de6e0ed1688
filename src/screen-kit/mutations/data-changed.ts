import { createEmitter } from '../navigation/emitter'
import type { Page } from '../navigation/page'

/** Emits after each mutation that may have changed the data of other pages. The payload is the page on which the mutation ran. */
export const dataChanged = createEmitter<Page>()
