import { array, boolean, decoration, integer, nested, numericId, record, string } from '../../../records'

/** A benefit that a partner company offers to card holders. */
export class RewardsOfferModel extends record('RewardsOfferModel', {
  id: numericId.optional(),
  title: string,
  subtitle: string,
  imageUrl: decoration.from('image_url'),
  /** Color token of the design system. */
  backgroundColor: decoration.from('background_color'),
  description: string,
  legend: string,
  buttonText: string.from('button_text'),
  buttonLink: string.from('button_link'),
  thumbnail: decoration,
  priority: integer,
  enabled: boolean,
}) {}

export class BenefitProgramsResponse extends record('BenefitProgramsResponse', {
  programs: array(nested(RewardsOfferModel)).from('benefit_programs'),
}) {}

/** A benefit that the user can select. */
export class SelectableCampaign extends record('SelectableCampaign', {
  name: string,
  description: string,
  /** "WB" (welcome bonus), "TRANSACTION" or "INSTALLMENTS". */
  movementType: string.from('movement_type'),
  campaignId: numericId.from('campaign_id'),
}) {}

export class SelectableBenefitsResponse extends record('SelectableBenefitsResponse', {
  campaigns: array(nested(SelectableCampaign)),
}) {}

export class BenefitsSelectionRequest extends record('BenefitsSelectionRequest', {
  selectedCampaignIds: array(numericId).from('selected_campaign_ids'),
}) {}

/** A benefit for selected users. The texts may contain HTML tags such as `<b>`. */
export class ExclusiveBenefit extends record('ExclusiveBenefit', {
  title: string.default(''),
  description: string.default(''),
  enabled: boolean.default(false),
}) {}

/** Tells the host whether the user has activated the exclusive benefit. */
export class ResultArgs extends record('ResultArgs', { result: boolean }) {}
