import { url } from '../../../host-bridge/url'
import { type Edition, generic } from '../edition'
import { rewardsRequest } from '../rewards-request'
import { AccumulatedCashback, RedeemAutomaticInfo, ReferralsBannerInfo } from './records'

export const referralsBanner = (edition: Edition) =>
  rewardsRequest(edition, 'copies/copy-service/BANNER-REFERRALS', ReferralsBannerInfo)
export const automaticRedeem = () => rewardsRequest(generic, 'redeem-automatic', RedeemAutomaticInfo)

/** What counts for the limit: Peru looks at a month with the debit card, all others at a year with the credit card. */
export const accumulatedCashback = (country: string) => {
  const { origins, unit } = country === 'PE' ? monthWithDebit : yearWithCredit
  return rewardsRequest(generic, url`accumulated?origin_name_list=${origins}&time_unit=${unit}`, AccumulatedCashback)
}
const monthWithDebit = { origins: ['DEBIT_CARD_TRANSACTION', 'PAYMENT_METHOD_ZELPY', 'ORDER'], unit: 'MENSUAL' }
const yearWithCredit = {
  origins: ['CREDIT_CARD_TRANSACTION', 'CREDIT_CARD_TRANSACTION_ONLINE', 'CREDIT_CARD'],
  unit: 'ANUAL',
}
