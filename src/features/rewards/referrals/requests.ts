import { get, send } from '../../../host-bridge/backend-request'
import { url } from '../../../host-bridge/url'
import { array, nested } from '../../../records'
import { paginatedRequest } from '../../../screen-kit/use-paginated-query'
import { otherMarkets, type RewardsMarket } from '../market'
import { rewardsRequest } from '../rewards-request'
import {
  CardsReferralsResponse,
  ReferralCodeRecord,
  ReferralCodeRequest,
  ReferralOption,
  ReferralsPage,
} from './records'

/** Requests the user's referral code, and the friends who have signed up with it. */
export const referrals = (market: RewardsMarket, perPage: number, page = 1) =>
  rewardsRequest(market, url`refer/child?origin=CREDIT_CARD&page=${page}&perPage=${perPage}`, ReferralsPage, {
    version: 2,
  })

export const homeReferrals = (market: RewardsMarket) => referrals(market, 4)

export const friends = (market: RewardsMarket, perPage: number) =>
  paginatedRequest({
    key: ['friends'],
    firstPageNumber: 1,
    fetch: page => send(referrals(market, perPage, page)),
  })

export const changeReferralCode = (market: RewardsMarket, code: string) =>
  rewardsRequest(market, 'referrals', undefined, {
    version: 2,
    method: 'put',
    body: new ReferralCodeRequest({ code, origin: 'CREDIT_CARD' }),
  })

/** Registers the referral code of the friend who has invited the user. */
export const registerReferralCode = (market: RewardsMarket, code: string) =>
  rewardsRequest(market, url`refer/asociate/${code}/CREDIT_CARD`, ReferralCodeRecord, {
    method: 'put',
  })

export const referralCards = (market: RewardsMarket) =>
  rewardsRequest(market, 'copies/referrals', CardsReferralsResponse)

export const referralOptions = () =>
  get(
    otherMarkets.api,
    ({ country }) => url`zelto-pay-home/${country}/services/all/REFERRALS_OPTIONS_BULLETS`,
    array(nested(ReferralOption)),
  )
