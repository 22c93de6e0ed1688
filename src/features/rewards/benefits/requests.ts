import { url } from '../../../host-bridge/url'
import type { NumericId } from '../../../records'
import type { Edition } from '../edition'
import { rewardsRequest } from '../rewards-request'
import {
  BenefitProgramsResponse,
  BenefitsSelectionRequest,
  ExclusiveBenefit,
  SelectableBenefitsResponse,
} from './records'

export const benefitPrograms = (edition: Edition) =>
  rewardsRequest(edition, 'benefitPrograms', BenefitProgramsResponse, { version: 2 })

export const selectableBenefits = (edition: Edition) =>
  rewardsRequest(edition, 'benefits', SelectableBenefitsResponse, { version: 2 })
export const acceptBenefit = (edition: Edition, campaignId: NumericId) =>
  rewardsRequest(edition, 'benefits/user', undefined, {
    version: 2,
    method: 'post',
    body: new BenefitsSelectionRequest({ selectedCampaignIds: [campaignId] }),
  })

export const exclusiveBenefit = (edition: Edition, campaignId: string) =>
  rewardsRequest(edition, url`benefit/${campaignId}`, ExclusiveBenefit)
export const acceptExclusiveBenefit = (edition: Edition, campaignId: string) =>
  rewardsRequest(edition, url`benefit/${campaignId}`, undefined, { method: 'post' })
