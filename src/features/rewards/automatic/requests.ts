import { generic } from '../edition'
import { rewardsRequest } from '../rewards-request'
import { AutoRedeemConfig, AutoRedeemResultModel, AutoRedeemSetupModel, type RedeemItemRequest } from './records'

export const ruleSetup = () => rewardsRequest(generic, 'user-auto-redeem/config', AutoRedeemSetupModel)
export const ruleOverview = () => rewardsRequest(generic, 'user-auto-redeem/overview', AutoRedeemConfig)

export const saveRule = (rule: RedeemItemRequest) =>
  rewardsRequest(generic, 'user-auto-redeem', AutoRedeemResultModel, { method: 'post', body: rule })
export const removeRule = () =>
  rewardsRequest(generic, 'user-auto-redeem/disable', AutoRedeemResultModel, { method: 'delete' })
