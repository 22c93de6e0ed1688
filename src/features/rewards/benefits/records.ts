import { flag, idNumber, integer, list, nested, record, text } from '../../../records'

/** What the card gives its users at a partner's. */
export class RewardsOfferModel extends record('RewardsOfferModel', {
  id: idNumber.optional(),
  title: text,
  subtitle: text,
  imageUrl: text.from('image_url'),
  /** The name of a colour token. */
  backgroundColor: text.from('background_color').or(''),
  description: text,
  legend: text,
  buttonText: text.from('button_text'),
  buttonLink: text.from('button_link'),
  thumbnail: text,
  priority: integer,
  enabled: flag,
}) {}

export class BenefitProgramsReply extends record('BenefitProgramsReply', {
  programs: list(nested(RewardsOfferModel)).from('benefit_programs'),
}) {}

/** A way to earn cashback, of which the user picks one. */
export class SelectableCampaign extends record('SelectableCampaign', {
  name: text,
  description: text,
  /** "WB", "TRANSACTION", "INSTALLMENTS" */
  movementType: text.from('movement_type'),
  campaignId: idNumber.from('campaign_id'),
}) {}

export class SelectableBenefitsResponse extends record('SelectableBenefitsResponse', {
  campaigns: list(nested(SelectableCampaign)),
}) {}

export class BenefitsSelectionRequest extends record('BenefitsSelectionRequest', {
  selectedCampaignIds: list(idNumber).from('selected_campaign_ids'),
}) {}

/** What only some users are offered. Its texts may carry markup. */
export class ExclusiveBenefit extends record('ExclusiveBenefit', {
  title: text.or(''),
  description: text.or(''),
  enabled: flag.or(false),
}) {}

/** Tells the host whether the user has the benefit now. */
export class ResultArgs extends record('ResultArgs', { result: flag }) {}
