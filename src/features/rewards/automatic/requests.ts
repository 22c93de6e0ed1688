import { otherMarkets } from '../market'
import { rewardsRequest } from '../rewards-request'
import { AutoRedeemConfig, AutoRedeemResultModel, AutoRedeemSetupModel, type RedeemItemRequest } from './records'

export const ruleSetup = () => rewardsRequest(otherMarkets, 'user-auto-redeem/config', AutoRedeemSetupModel)
export const ruleOverview = () => rewardsRequest(otherMarkets, 'user-auto-redeem/overview', AutoRedeemConfig)

export const saveRule = (rule: RedeemItemRequest) =>
  rewardsRequest(otherMarkets, 'user-auto-redeem', AutoRedeemResultModel, { method: 'post', body: rule })
export const removeRule = () =>
  rewardsRequest(otherMarkets, 'user-auto-redeem/disable', AutoRedeemResultModel, { method: 'delete' })
