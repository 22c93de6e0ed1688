import { list, nested } from '../../../records'
import { generic, mexican } from '../edition'
import { rewardsRequest } from '../rewards-request'
import { CashbackRedeemOption, RedeemOptionMx, RedeemValidation, RewardsNewAccountCard } from './records'

export const redeemOptions = () => rewardsRequest(generic, 'redeem-options', list(nested(CashbackRedeemOption)))
export const redeemValidation = () => rewardsRequest(generic, 'redeem-top', RedeemValidation)
export const accountValidation = () => rewardsRequest(generic, 'redeem/validate-account', RewardsNewAccountCard)

export const redeemOptionsMx = () =>
  rewardsRequest(mexican, 'redeem-options', list(nested(RedeemOptionMx)), { version: 2 })
