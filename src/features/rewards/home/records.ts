import { boolean, nested, number, numericId, record, string } from '../../../records'
import { ColorsConfigModel } from '../records'

export class AccumulatedCashback extends record('AccumulatedCashback', { amount: number.default(0) }) {}

/** The button with which the user sets up automatic redemptions of cashback. */
export class RedeemAutomaticInfo extends record('RedeemAutomaticInfo', {
  title: string,
  subtitle: string,
  imageUrl: string.from('url_image'),
  /** True if the user has already created a rule for automatic redemptions. */
  hasRule: boolean.from('event'),
  style: nested(ColorsConfigModel),
}) {}

export class ReferralsBannerInfo extends record('ReferralsBannerInfo', {
  id: numericId,
  name: string,
  text: string.from('type_description'),
  imageKey: string.from('image_id'),
}) {}
