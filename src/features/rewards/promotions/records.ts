import { flag, idNumber, list, nested, record, text } from '../../../records'
import { Tag } from '../missions/records'

class PromotionButton extends record('PromotionButton', {
  text,
  deeplink: text.or(''),
  textColor: text.from('text_color').or(''),
  backgroundColor: text.from('background_color').or(''),
}) {}

/** What a company offers. */
export class PromotionItem extends record('PromotionItem', {
  id: idNumber,
  logo: text,
  /** May carry markup. */
  shortDescription: text.from('short_description'),
  companyName: text.from('company_name'),
  button: nested(PromotionButton).optional(),
  expiration: text.or(''),
  tags: list(nested(Tag)).optional(),
}) {}

export class PromotionsCarouselResponse extends record('PromotionsCarouselResponse', {
  title: text.from('promotions_carousel_title'),
  seeMoreText: text.from('see_more_text'),
  promotions: list(nested(PromotionItem)),
}) {}

/** A promotion that stands out above all others. */
export class PromotionBannerItem extends record('PromotionBannerItem', {
  id: idNumber,
  logo: text,
  backgroundColor: text.from('background_color'),
  shortDescription: text.from('short_description'),
  shortDescriptionColor: text.from('short_description_color'),
  button: nested(PromotionButton),
}) {}

export class PromotionsBannerResponse extends record('PromotionsBannerResponse', {
  title: text.from('promotions_detail_title'),
  banners: list(nested(PromotionBannerItem)).from('banner').or([]),
}) {}

export class PromotionsPageResponse extends record('PromotionsPageResponse', {
  content: list(nested(PromotionItem)),
  last: flag.or(false),
}) {}

/** All about one promotion. */
export class PromotionDetail extends record('PromotionDetail', {
  logo: text,
  shortDescription: text.from('short_description'),
  companyName: text.from('company_name'),
  /** May carry markup. */
  text: text.from('html_text'),
  termsText: text.from('terms_conditions_text'),
  termsUrl: text.from('terms_conditions_url'),
  buttonText: text.from('button_text_modal'),
  buttonDeeplink: text.from('button_deeplink').or(''),
  /** Where there is no deep link. */
  buttonUrl: text.from('button_url').or(''),
}) {}
