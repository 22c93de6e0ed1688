import { url } from '../../../host-bridge/url'
import type { NumericId } from '../../../records'
import type { RewardsEdition } from '../edition'
import { rewardsRequest } from '../rewards-request'
import {
  BenefitProgramsResponse,
  BenefitsSelectionRequest,
  ExclusiveBenefit,
  SelectableBenefitsResponse,
} from './records'

export const benefitPrograms = (edition: RewardsEdition) =>
  rewardsRequest(edition, 'benefitPrograms', BenefitProgramsResponse, { version: 2 })

export const selectableBenefits = (edition: RewardsEdition) =>
  rewardsRequest(edition, 'benefits', SelectableBenefitsResponse, { version: 2 })
export const acceptBenefit = (edition: RewardsEdition, campaignId: NumericId) =>
  rewardsRequest(edition, 'benefits/user', undefined, {
    version: 2,
    method: 'post',
    body: new BenefitsSelectionRequest({ selectedCampaignIds: [campaignId] }),
  })

export const exclusiveBenefit = (edition: RewardsEdition, campaignId: string) =>
  rewardsRequest(edition, url`benefit/${campaignId}`, ExclusiveBenefit)
export const acceptExclusiveBenefit = (edition: RewardsEdition, campaignId: string) =>
  rewardsRequest(edition, url`benefit/${campaignId}`, undefined, { method: 'post' })
