import { popTo } from '../../screen-kit/navigation/navigator'
import type { Page } from '../../screen-kit/navigation/page'

/** Opens the list of pockets and closes all other pages. By default, it slides in from the left, as if the user went back. */
export const openPocketList = (page: Page, transition: 'left' | 'right' = 'left'): void =>
  page.open('pockets/your_pockets', { transition, clearStack: true })

export const returnToPocket = (page: Page) => popTo('pockets/wall', page) || openPocketList(page)
