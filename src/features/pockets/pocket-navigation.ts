import { popTo } from '../../screen-kit/navigation/navigator'
import type { Page } from '../../screen-kit/navigation/page'

/** Closes all other pages. By default the list slides in from the left, like a page that the user returns to. */
export const openPocketList = (page: Page, transition: 'left' | 'right' = 'left'): void =>
  page.open('pockets/your_pockets', { transition, clearStack: true })

export const returnToPocket = (page: Page) => popTo('pockets/wall', page) || openPocketList(page)
