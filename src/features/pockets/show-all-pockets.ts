import { returnTo } from '../../screen-kit/navigation/navigator'
import type { Page } from '../../screen-kit/navigation/page'

/** The list stands alone, and comes back from the left where something has ended. */
export const showAllPockets = (page: Page, transition: 'left' | 'right' = 'left'): void =>
  page.open('pockets/your_pockets', { transition, clearStack: true })

/** Back to the open pocket, from what was done with it. */
export const returnToPocket = (page: Page) => returnTo('pockets/wall', page) || showAllPockets(page)
