import { popTo } from '../../screen-kit/navigation/navigator'
import type { Page } from '../../screen-kit/navigation/page'

export const returnToPocket = (page: Page) => popTo('pockets/wall', page) || openPocketList(page)

/** Opens the list of pockets and closes all other pages. */
export const openPocketList = (page: Page, transition: 'left' | 'right' = 'left'): void =>
  page.open('pockets/your_pockets', { transition, clearStack: true })
