import { send } from '../../host-bridge/backend-request'
import { url } from '../../host-bridge/url'
import { paginatedRequest } from '../../screen-kit/use-paginated-query'
import type { Edition } from './edition'
import { CashbackAccountStatus, CashbackBalance, RewardsMovementsPage } from './records'
import { rewardsRequest } from './rewards-request'

export const accountStatus = (edition: Edition) => rewardsRequest(edition, 'products/state', CashbackAccountStatus)
export const balance = (edition: Edition) => rewardsRequest(edition, 'balance', CashbackBalance)

interface MovementFilter {
  /** Of `useSearch`: what the movements hold. */
  readonly search?: { readonly text: string; readonly number: number }
  /** Of what kind they are: "REDEEM". */
  readonly type?: string
}

export const movements = (edition: Edition, { search, type = '' }: MovementFilter = {}) =>
  paginatedRequest({
    key: ['movements', search, type],
    firstPage: 1,
    fetch: page => send(rewardsRequest(edition, movementsPath(page, search?.text ?? '', type), RewardsMovementsPage)),
  })

const movementsPath = (page: number, filter: string, type: string) =>
  url`movements?perPage=20&page=${page}` + (filter && url`&filter=${filter}`) + (type && url`&type=${type}`)
