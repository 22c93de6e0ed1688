import { url } from '../../../host-bridge/url'
import { array, formatDecimal, nested } from '../../../records'
import { genericEdition, mexicanEdition, type RewardsEdition } from '../edition'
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

export const redeemOptions = () => rewardsRequest(genericEdition, 'redeem-options', array(nested(CashbackRedeemOption)))
export const redeemValidation = () => rewardsRequest(genericEdition, 'redeem-top', RedeemValidation)
export const accountValidation = () => rewardsRequest(genericEdition, 'redeem/validate-account', RewardsNewAccountCard)

export const redeemOptionsMx = () =>
  rewardsRequest(mexicanEdition, 'redeem-options', array(nested(RedeemOptionMx)), { version: 2 })
export const cardPayment = () =>
  rewardsRequest(mexicanEdition, 'minimum/bill-card-payment', CardPaymentInfoMx, { version: 2 })

export const redeemRequest = (edition: RewardsEdition, { event, amount }: RedeemInput) =>
  rewardsRequest(edition, 'redeem', RewardsRedeemResponse, {
    method: 'post',
    body: new RewardsRedeemRequest({ event, amount }),
  })

export const loyaltyUser = ({ path }: LoyaltyProgram) =>
  rewardsRequest(genericEdition, url`${path}-integration/user`, LoyaltyUser)
export const associateLoyaltyId = ({ path }: LoyaltyProgram, id: string) =>
  rewardsRequest(genericEdition, url`${path}-integration/new-user?loyaltyId=${id}`, LoyaltyUser, { method: 'post' })
export const convertMiles = ({ path }: LoyaltyProgram, amount: number) =>
  rewardsRequest(
    genericEdition,
    url`${path}-integration/convert-miles?amount=${formatDecimal(amount)}`,
    MilesConversion,
  )
