import { url } from '../../../host-bridge/url'
import { array, formatDecimal, nested } from '../../../records'
import { type Edition, generic, mexican } from '../edition'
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

export const redeemOptions = () => rewardsRequest(generic, 'redeem-options', array(nested(CashbackRedeemOption)))
export const redeemValidation = () => rewardsRequest(generic, 'redeem-top', RedeemValidation)
export const accountValidation = () => rewardsRequest(generic, 'redeem/validate-account', RewardsNewAccountCard)

export const redeemOptionsMx = () =>
  rewardsRequest(mexican, 'redeem-options', array(nested(RedeemOptionMx)), { version: 2 })
export const cardPayment = () => rewardsRequest(mexican, 'minimum/bill-card-payment', CardPaymentInfoMx, { version: 2 })

export const redeemRequest = (edition: Edition, { event, amount }: RedeemInput) =>
  rewardsRequest(edition, 'redeem', RewardsRedeemResponse, {
    method: 'post',
    body: new RewardsRedeemRequest({ event, amount }),
  })

export const loyaltyUser = ({ path }: LoyaltyProgram) =>
  rewardsRequest(generic, url`${path}-integration/user`, LoyaltyUser)
export const associateLoyaltyId = ({ path }: LoyaltyProgram, id: string) =>
  rewardsRequest(generic, url`${path}-integration/new-user?loyaltyId=${id}`, LoyaltyUser, { method: 'post' })
export const convertMiles = ({ path }: LoyaltyProgram, amount: number) =>
  rewardsRequest(generic, url`${path}-integration/convert-miles?amount=${formatDecimal(amount)}`, MilesConversion)
