import { genericEdition } from '../edition'
import { rewardsRequest } from '../rewards-request'
import { AutoRedeemConfig, AutoRedeemResultModel, AutoRedeemSetupModel, type RedeemItemRequest } from './records'

export const ruleSetup = () => rewardsRequest(genericEdition, 'user-auto-redeem/config', AutoRedeemSetupModel)
export const ruleOverview = () => rewardsRequest(genericEdition, 'user-auto-redeem/overview', AutoRedeemConfig)

export const saveRule = (rule: RedeemItemRequest) =>
  rewardsRequest(genericEdition, 'user-auto-redeem', AutoRedeemResultModel, { method: 'post', body: rule })
export const removeRule = () =>
  rewardsRequest(genericEdition, 'user-auto-redeem/disable', AutoRedeemResultModel, { method: 'delete' })
