import { flag, idNumber, nested, real, record, text } from '../../../records'
import { ColorsConfigModel } from '../records'

export class AccumulatedCashback extends record('AccumulatedCashback', { amount: real.or(0) }) {}

/** The way to the cashback that redeems itself. */
export class RedeemAutomaticInfo extends record('RedeemAutomaticInfo', {
  title: text,
  subtitle: text,
  imageUrl: text.from('url_image'),
  /** The user has a rule already. */
  event: flag,
  style: nested(ColorsConfigModel),
}) {}

export class ReferralsBannerInfo extends record('ReferralsBannerInfo', {
  id: idNumber,
  name: text,
  text: text.from('type_description'),
  imageKey: text.from('image_id'),
}) {}
