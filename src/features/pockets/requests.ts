import { get, send } from '../../host-bridge/backend-request'
import { url } from '../../host-bridge/url'
import { array, nested } from '../../records'
import type { Page } from '../../screen-kit/navigation/page'
import { findInPages, paginatedRequest } from '../../screen-kit/use-paginated-query'
import { type Pocket, PocketBalances, PocketMovementsPage, PocketsPage, UserAccount } from './records'

const userAccounts = () =>
  get(
    'zeltoPay',
    ({ country }) => url`banking-accounts/accounts-basics/device/${country}/user/accounts`,
    array(nested(UserAccount)),
  )

const pocketsPage = (account: string, page: number) =>
  get(
    'zeltoPay',
    ({ country }) =>
      url`banking-accounts/account-pocket/device/${country}/pocket?code=${account}&types=${['SAVINGS', 'OTHER']}&page=${page}&size=10`,
    PocketsPage,
  )

export const balances = () =>
  get(
    'zeltoPay',
    ({ country }) => url`banking-accounts/accounts-basics/device/${country}/account/user/balance`,
    PocketBalances,
  )

const movementsPage = (account: string, pocket: string, page: number) =>
  get(
    'zeltoPay',
    ({ country }) =>
      url`banking-accounts/movements/device/${country}/user/pocket?page=${page}&size=15&code=${account}&pocketCode=${pocket}`,
    PocketMovementsPage,
  )

/** All pockets belong to the user's first account. */
export const loadFirstAccountCode = async () => (await send(userAccounts()))[0]?.accountCode ?? ''

const pocketPages = (account: () => string | Promise<string>) =>
  paginatedRequest({
    key: ['pockets'],
    firstPageNumber: 0,
    fetch: async page => send(pocketsPage(await account(), page)),
  })

/** Loads the account code only once for all pages of the list. */
export const allPockets = ({ queryClient }: Page) =>
  pocketPages(() => queryClient.fetchQuery({ queryKey: ['account'], queryFn: loadFirstAccountCode }))

export const movementsOf = (pocket: Pocket) =>
  paginatedRequest({
    key: ['movements', pocket.id],
    firstPageNumber: 1,
    fetch: page => send(movementsPage(pocket.accountCode, pocket.id, page)),
  })

/** Searches the list of pockets, because the backend has no endpoint for a single pocket. */
export async function findPocket(matches: (pocket: Pocket) => boolean, knownAccount?: string) {
  const account = knownAccount ?? (await loadFirstAccountCode())
  return findInPages(
    pocketPages(() => account),
    matches,
  )
}
