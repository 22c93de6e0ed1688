import { url } from '../../../host-bridge/url'
import { array, nested, number, record, string } from '../../../records'
import type { RewardsMarket } from '../market'
import type { RewardsMovement } from '../records'
import { rewardsRequest } from '../rewards-request'

/** A campaign in which the user has earned cashback. */
export class RelatedCampaign extends record('RelatedCampaign', {
  amount: number,
  title: string,
  subtitle: string,
  movementType: string.from('movement_type'),
}) {}

class RelatedCampaignsResponse extends record('RelatedCampaignsResponse', {
  campaigns: array(nested(RelatedCampaign)),
}) {}

export const comesFromCampaigns = ({ kind }: RewardsMovement) => kind === 'accumulate' || kind === 'multicampaign'

export const relatedCampaigns = (market: RewardsMarket, { traceabilityId }: RewardsMovement) =>
  rewardsRequest(market, url`campaigns-related/${traceabilityId}`, RelatedCampaignsResponse, { version: 2 })
