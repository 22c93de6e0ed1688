import { integer, list, nested, record, text } from '../../../records'

/** What the card gives its users at a partner's. */
export class RewardsOfferModel extends record('RewardsOfferModel', {
  id: integer.optional(),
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
}) {}

export class BenefitProgramsReply extends record('BenefitProgramsReply', {
  programs: list(nested(RewardsOfferModel)).from('benefit_programs'),
}) {}
