import { enumeration, flag, integer, list, nested, oneOf, record, text } from '../../../records'

/** Somebody who has registered the user's code. */
export class ReferredFriend extends record('ReferredFriend', {
  userId: text.from('user_id'),
  /** What the friend has brought so far, as money is written. */
  amount: text,
  limit: text,
  name: text.or(''),
  createdAt: text.from('created_at').or(''),
}) {}

/** The user's own code, what it has brought, and some of the friends who registered it. */
export class ReferralsPage extends record('ReferralsPage', {
  zlpUserId: text.from('zlp_user_id'),
  code: text,
  totalPoints: text.from('total_points'),
  totalLimit: text.from('total_limit'),
  pageNumber: integer.from('page_number'),
  totalPages: integer.from('total_pages'),
  totalElements: integer.from('total_elements'),
  last: flag,
  first: flag,
  perPage: integer.from('per_page'),
  content: list(nested(ReferredFriend)),
}) {}

/** A new code of the user's own choice. */
export class ReferralCodeRequest extends record('ReferralCodeRequest', { code: text, origin: text }) {}

/** The backend's word that somebody's code is registered. */
export class ReferralCodeRecord extends record('ReferralCodeRecord', {
  id: text.or(''),
  userId: text.from('user_id').or(''),
  code: text.or(''),
  origin: text.or(''),
  parentId: text.from('parent_id').or(''),
  parentUserId: text.from('parent_user_id').or(''),
}) {}

export const ReferralsComponentRedeemStatus = enumeration('ReferralsComponentRedeemStatus', {
  goodCode: 'goodCode',
  noReferralCode: 'noReferralCode',
  cancel: 'cancel',
})

/** Tells the host how the entry of a code has ended. */
export class ReferralCodeResult extends record('ReferralCodeResult', {
  statusCode: oneOf(ReferralsComponentRedeemStatus),
}) {}

/** A card that is shared as a picture, with the user's code on it. */
export class RewardsInfoItemModel extends record('RewardsInfoItemModel', {
  title: text,
  /** May carry markup. */
  description: text,
  imageId: text.from('image_id'),
  legend: text,
  priority: integer,
}) {}

export class CardsReferralsResponse extends record('CardsReferralsResponse', {
  cards: list(nested(RewardsInfoItemModel)).from('cards_referrals'),
}) {}

/** A reason to invite friends; only "ON" is shown. */
export class ReferralOption extends record('ReferralOption', { name: text, state: text }) {}
