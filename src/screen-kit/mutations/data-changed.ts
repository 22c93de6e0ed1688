import type { Page } from '../navigation/page'
import { signal } from '../navigation/signal'

/** Sent after each mutation that may have changed data on other pages, with the page that ran it. */
export const dataChanged = signal<Page>()
