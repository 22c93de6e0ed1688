import { array, boolean, integer, nested, numericId, record, string } from '../../../records'

/** What the card gives its users at a partner's. */
export class RewardsOfferModel extends record('RewardsOfferModel', {
  id: numericId.optional(),
  title: string,
  subtitle: string,
  imageUrl: string.from('image_url'),
  /** The name of a colour token. */
  backgroundColor: string.from('background_color').default(''),
  description: string,
  legend: string,
  buttonText: string.from('button_text'),
  buttonLink: string.from('button_link'),
  thumbnail: string,
  priority: integer,
  enabled: boolean,
}) {}

export class BenefitProgramsReply extends record('BenefitProgramsReply', {
  programs: array(nested(RewardsOfferModel)).from('benefit_programs'),
}) {}

/** A way to earn cashback, of which the user picks one. */
export class SelectableCampaign extends record('SelectableCampaign', {
  name: string,
  description: string,
  /** "WB", "TRANSACTION", "INSTALLMENTS" */
  movementType: string.from('movement_type'),
  campaignId: numericId.from('campaign_id'),
}) {}

export class SelectableBenefitsResponse extends record('SelectableBenefitsResponse', {
  campaigns: array(nested(SelectableCampaign)),
}) {}

export class BenefitsSelectionRequest extends record('BenefitsSelectionRequest', {
  selectedCampaignIds: array(numericId).from('selected_campaign_ids'),
}) {}

/** What only some users are offered. Its texts may carry markup. */
export class ExclusiveBenefit extends record('ExclusiveBenefit', {
  title: string.default(''),
  description: string.default(''),
  enabled: boolean.default(false),
}) {}

/** Tells the host whether the user has the benefit now. */
export class ResultArgs extends record('ResultArgs', { result: boolean }) {}
