import { send } from '../../host-bridge/backend-request'
import { url } from '../../host-bridge/url'
import { paginatedRequest } from '../../screen-kit/use-paginated-query'
import type { RewardsMarket } from './market'
import { CashbackAccountStatus, CashbackBalance, RewardsMovementsPage } from './records'
import { rewardsRequest } from './rewards-request'

export const accountStatus = (market: RewardsMarket) => rewardsRequest(market, 'products/state', CashbackAccountStatus)
export const balance = (market: RewardsMarket) => rewardsRequest(market, 'balance', CashbackBalance)

interface MovementFilter {
  /** The result of `useSearch`. */
  readonly search?: { readonly text: string; readonly id: number }
  /** Movement type, such as "REDEEM". Default: all types. */
  readonly type?: string
}

export const movements = (market: RewardsMarket, { search, type = '' }: MovementFilter = {}) =>
  paginatedRequest({
    key: ['movements', search, type],
    firstPageNumber: 1,
    fetch: page => send(rewardsRequest(market, movementsPath(page, search?.text ?? '', type), RewardsMovementsPage)),
  })

const movementsPath = (page: number, searchText: string, type: string) =>
  url`movements?perPage=20&page=${page}` + (searchText && url`&filter=${searchText}`) + (type && url`&type=${type}`)
