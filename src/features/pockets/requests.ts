import { get, send } from '../../host-bridge/backend-request'
import { url } from '../../host-bridge/url'
import { list, nested } from '../../records'
import type { Page } from '../../screen-kit/navigation/page'
import { contentPages } from '../../screen-kit/use-pages'
import { type Pocket, PocketBalances, PocketMovementsPage, PocketsPage, UserAccount } from './records'

const userAccounts = () =>
  get(
    'zeltoPay',
    ({ country }) => url`banking-accounts/accounts-basics/device/${country}/user/accounts`,
    list(nested(UserAccount)),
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

/** The code of the user's account: all pockets hang on the first one. */
export const firstAccountCode = async () => (await send(userAccounts()))[0]?.accountCode ?? ''

export const allPockets = ({ queries }: Page) =>
  contentPages({
    key: ['pockets'],
    firstPage,
    fetch: async page => {
      // Asked for with the first page.
      const account = await queries.fetchQuery({ queryKey: ['account'], queryFn: firstAccountCode })
      return send(pocketsPage(account, page))
    },
  })
const firstPage = 0

export const movementsOf = (pocket: Pocket) =>
  contentPages({
    key: ['movements', pocket.id],
    firstPage: 1,
    fetch: page => send(movementsPage(pocket.accountCode, pocket.id, page)),
  })

/** A pocket as it is now. There is no request for a single one, so the list is asked for anew. */
export async function findPocket(isWanted: (pocket: Pocket) => boolean, knownAccount?: string) {
  const account = knownAccount ?? (await firstAccountCode())
  for (let number = firstPage; ; number++) {
    const page = await send(pocketsPage(account, number))
    const found = page.content.find(isWanted)
    if (found || page.last || page.content.length === 0) return found
  }
}
