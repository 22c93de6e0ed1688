import { url } from '../../../host-bridge/url'
import { array, nested, number, record, string } from '../../../records'
import type { Edition } from '../edition'
import type { RewardsMovement } from '../records'
import { rewardsRequest } from '../rewards-request'

/** A benefit that has earned a part of a movement's cashback. */
export class RelatedCampaign extends record('RelatedCampaign', {
  amount: number,
  title: string,
  subtitle: string,
  movementType: string.from('movement_type'),
}) {}

class RelatedCampaignsResponse extends record('RelatedCampaignsResponse', {
  campaigns: array(nested(RelatedCampaign)),
}) {}

/** Returns true if the cashback was earned with benefits. `relatedCampaigns` loads them. */
export const comesFromCampaigns = ({ kind }: RewardsMovement) => kind === 'accumulate' || kind === 'multicampaign'

export const relatedCampaigns = (edition: Edition, { traceabilityId }: RewardsMovement) =>
  rewardsRequest(edition, url`campaigns-related/${traceabilityId}`, RelatedCampaignsResponse, { version: 2 })
