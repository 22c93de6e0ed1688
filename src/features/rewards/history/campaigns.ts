import { url } from '../../../host-bridge/url'
import { list, nested, real, record, text } from '../../../records'
import type { Edition } from '../edition'
import type { RewardsMovement } from '../records'
import { rewardsRequest } from '../rewards-request'

/** A benefit that has earned a part of a movement. */
export class RelatedCampaign extends record('RelatedCampaign', {
  amount: real,
  title: text,
  subtitle: text,
  movementType: text.from('movement_type'),
}) {}

class RelatedCampaignsResponse extends record('RelatedCampaignsResponse', {
  campaigns: list(nested(RelatedCampaign)),
}) {}

export const comesFromCampaigns = ({ kind }: RewardsMovement) => kind === 'accumulate' || kind === 'multicampaign'

export const relatedCampaigns = (edition: Edition, { traceabilityId }: RewardsMovement) =>
  rewardsRequest(edition, url`campaigns-related/${traceabilityId}`, RelatedCampaignsResponse, { version: 2 })
