import { array, boolean, decoration, nested, numericId, record, string } from '../../../records'
import { Tag } from '../missions/records'

class PromotionButton extends record('PromotionButton', {
  text: string,
  deeplink: string.default(''),
  textColor: decoration.from('text_color'),
  backgroundColor: decoration.from('background_color'),
}) {}

export class PromotionItem extends record('PromotionItem', {
  id: numericId,
  logo: decoration,
  /** May contain HTML tags such as `<b>`. */
  shortDescription: string.from('short_description'),
  companyName: string.from('company_name'),
  button: nested(PromotionButton).optional(),
  expiration: string.default(''),
  tags: array(nested(Tag)).optional(),
}) {}

export class PromotionsCarouselResponse extends record('PromotionsCarouselResponse', {
  title: string.from('promotions_carousel_title'),
  seeMoreText: string.from('see_more_text'),
  promotions: array(nested(PromotionItem)),
}) {}

/** A highlighted promotion above the list of all promotions. */
export class PromotionBannerItem extends record('PromotionBannerItem', {
  id: numericId,
  logo: decoration,
  backgroundColor: decoration.from('background_color'),
  shortDescription: string.from('short_description'),
  shortDescriptionColor: decoration.from('short_description_color'),
  button: nested(PromotionButton),
}) {}

export class PromotionsBannerResponse extends record('PromotionsBannerResponse', {
  title: string.from('promotions_detail_title'),
  banners: array(nested(PromotionBannerItem)).from('banner').default([]),
}) {}

export class PromotionsPageResponse extends record('PromotionsPageResponse', {
  content: array(nested(PromotionItem)),
  last: boolean.default(false),
}) {}

export class PromotionDetail extends record('PromotionDetail', {
  logo: decoration,
  shortDescription: string.from('short_description'),
  companyName: string.from('company_name'),
  /** May contain HTML tags such as `<b>`. */
  text: string.from('html_text'),
  termsText: string.from('terms_conditions_text'),
  termsUrl: string.from('terms_conditions_url'),
  buttonText: string.from('button_text_modal'),
  buttonDeeplink: string.from('button_deeplink').default(''),
  /** Opened if there is no deep link. */
  buttonUrl: string.from('button_url').default(''),
}) {}
