import { url } from '../../../host-bridge/url'
import { array, formatDecimal, nested } from '../../../records'
import { mexico, otherMarkets, type RewardsMarket } from '../market'
import { rewardsRequest } from '../rewards-request'
import type { LoyaltyProgram } from './destinations'
import {
  CardPaymentInfoMx,
  CashbackRedeemOption,
  LoyaltyUser,
  MilesConversion,
  type RedeemInput,
  RedeemOptionMx,
  RedeemValidation,
  RewardsNewAccountCard,
  RewardsRedeemRequest,
  RewardsRedeemResponse,
} from './records'

export const redeemOptions = () => rewardsRequest(otherMarkets, 'redeem-options', array(nested(CashbackRedeemOption)))
export const redeemValidation = () => rewardsRequest(otherMarkets, 'redeem-top', RedeemValidation)
export const accountValidation = () => rewardsRequest(otherMarkets, 'redeem/validate-account', RewardsNewAccountCard)

export const redeemOptionsMx = () =>
  rewardsRequest(mexico, 'redeem-options', array(nested(RedeemOptionMx)), { version: 2 })
export const cardPayment = () => rewardsRequest(mexico, 'minimum/bill-card-payment', CardPaymentInfoMx, { version: 2 })

export const redeemRequest = (market: RewardsMarket, { event, amount }: RedeemInput) =>
  rewardsRequest(market, 'redeem', RewardsRedeemResponse, {
    method: 'post',
    body: new RewardsRedeemRequest({ event, amount }),
  })

export const loyaltyUser = ({ path }: LoyaltyProgram) =>
  rewardsRequest(otherMarkets, url`${path}-integration/user`, LoyaltyUser)
export const associateLoyaltyId = ({ path }: LoyaltyProgram, id: string) =>
  rewardsRequest(otherMarkets, url`${path}-integration/new-user?loyaltyId=${id}`, LoyaltyUser, { method: 'post' })
export const convertMiles = ({ path }: LoyaltyProgram, amount: number) =>
  rewardsRequest(otherMarkets, url`${path}-integration/convert-miles?amount=${formatDecimal(amount)}`, MilesConversion)
