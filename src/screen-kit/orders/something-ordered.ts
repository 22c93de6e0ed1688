import type { Page } from '../navigation/page'
import { signal } from '../navigation/signal'

/** Something was ordered on a page that may have changed what others show. */
export const somethingOrdered = signal<Page>()
