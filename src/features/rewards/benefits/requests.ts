import { url } from '../../../host-bridge/url'
import type { NumericId } from '../../../records'
import type { RewardsMarket } from '../market'
import { rewardsRequest } from '../rewards-request'
import {
  BenefitProgramsResponse,
  BenefitsSelectionRequest,
  ExclusiveBenefit,
  SelectableBenefitsResponse,
} from './records'

export const benefitPrograms = (market: RewardsMarket) =>
  rewardsRequest(market, 'benefitPrograms', BenefitProgramsResponse, { version: 2 })

export const selectableBenefits = (market: RewardsMarket) =>
  rewardsRequest(market, 'benefits', SelectableBenefitsResponse, { version: 2 })
export const acceptBenefit = (market: RewardsMarket, campaignId: NumericId) =>
  rewardsRequest(market, 'benefits/user', undefined, {
    version: 2,
    method: 'post',
    body: new BenefitsSelectionRequest({ selectedCampaignIds: [campaignId] }),
  })

export const exclusiveBenefit = (market: RewardsMarket, campaignId: string) =>
  rewardsRequest(market, url`benefit/${campaignId}`, ExclusiveBenefit)
export const acceptExclusiveBenefit = (market: RewardsMarket, campaignId: string) =>
  rewardsRequest(market, url`benefit/${campaignId}`, undefined, { method: 'post' })
