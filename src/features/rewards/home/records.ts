import { boolean, decoration, number, numericId, record, string } from '../../../records'
import { colorsConfig } from '../records'

export class AccumulatedCashback extends record('AccumulatedCashback', { amount: number.default(0) }) {}

/** The button with which the user sets up automatic redemptions of cashback. */
export class RedeemAutomaticInfo extends record('RedeemAutomaticInfo', {
  title: string,
  subtitle: string,
  imageUrl: decoration.from('url_image'),
  /** True if the user has already created a rule for automatic redemptions. */
  hasRule: boolean.from('event'),
  style: colorsConfig,
}) {}

export class ReferralsBannerInfo extends record('ReferralsBannerInfo', {
  id: numericId,
  name: string,
  text: string.from('type_description'),
  imageKey: decoration.from('image_id'),
}) {}
