import { send } from '../../host-bridge/backend-request'
import { url } from '../../host-bridge/url'
import type { PagedRequest } from '../../screen-kit/use-pages'
import type { Edition } from './edition'
import { CashbackAccountStatus, CashbackBalance, type RewardsMovement, RewardsMovementsPage } from './records'
import { rewardsRequest } from './rewards-request'

export const accountStatus = (edition: Edition) => rewardsRequest(edition, 'products/state', CashbackAccountStatus)
export const balance = (edition: Edition) => rewardsRequest(edition, 'balance', CashbackBalance)

/** The movements that hold what was searched for, or those of one kind: "REDEEM". */
export const movements = (
  edition: Edition,
  { search = '', type = '' } = {},
): PagedRequest<RewardsMovementsPage, RewardsMovement> => ({
  key: ['movements', search, type],
  firstPage: 1,
  fetch: page => send(rewardsRequest(edition, movementsPath(page, search, type), RewardsMovementsPage)),
  items: page => page.content,
  isLast: page => page.last,
})

const movementsPath = (page: number, search: string, type: string) =>
  url`movements?perPage=20&page=${page}` + (search && url`&filter=${search}`) + (type && url`&type=${type}`)
