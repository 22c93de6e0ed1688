import { createEmitter } from '../navigation/emitter'
import type { Page } from '../navigation/page'

/** Sent after each mutation that may have changed data on other pages, with the page that ran it. */
export const dataChanged = createEmitter<Page>()
