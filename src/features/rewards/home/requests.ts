import { url } from '../../../host-bridge/url'
import { otherMarkets, type RewardsMarket } from '../market'
import { rewardsRequest } from '../rewards-request'
import { AccumulatedCashback, RedeemAutomaticInfo, ReferralsBannerInfo } from './records'

export const referralsBanner = (market: RewardsMarket) =>
  rewardsRequest(market, 'copies/copy-service/BANNER-REFERRALS', ReferralsBannerInfo)
export const automaticRedeem = () => rewardsRequest(otherMarkets, 'redeem-automatic', RedeemAutomaticInfo)

/** Requests how much cashback the user has earned towards the maximum. */
export const accumulatedCashback = (country: string) => {
  const { origins, unit } = country === 'PE' ? monthlyDebit : yearlyCredit
  return rewardsRequest(
    otherMarkets,
    url`accumulated?origin_name_list=${origins}&time_unit=${unit}`,
    AccumulatedCashback,
  )
}
const monthlyDebit = { origins: ['DEBIT_CARD_TRANSACTION', 'PAYMENT_METHOD_ZELPY', 'ORDER'], unit: 'MENSUAL' }
const yearlyCredit = {
  origins: ['CREDIT_CARD_TRANSACTION', 'CREDIT_CARD_TRANSACTION_ONLINE', 'CREDIT_CARD'],
  unit: 'ANUAL',
}
