import { array, boolean, enumeration, integer, nested, picklist, record, string } from '../../../records'

/** Somebody who has registered the user's code. */
export class ReferredFriend extends record('ReferredFriend', {
  userId: string.from('user_id'),
  /** What the friend has brought so far, as money is written. */
  amount: string,
  limit: string,
  name: string.default(''),
  createdAt: string.from('created_at').default(''),
}) {}

/** The user's own code, what it has brought, and some of the friends who registered it. */
export class ReferralsPage extends record('ReferralsPage', {
  zlpUserId: string.from('zlp_user_id'),
  code: string,
  totalPoints: string.from('total_points'),
  totalLimit: string.from('total_limit'),
  pageNumber: integer.from('page_number'),
  totalPages: integer.from('total_pages'),
  totalElements: integer.from('total_elements'),
  last: boolean,
  first: boolean,
  perPage: integer.from('per_page'),
  content: array(nested(ReferredFriend)),
}) {}

/** A new code of the user's own choice. */
export class ReferralCodeRequest extends record('ReferralCodeRequest', { code: string, origin: string }) {}

/** The backend's word that somebody's code is registered. */
export class ReferralCodeRecord extends record('ReferralCodeRecord', {
  id: string.default(''),
  userId: string.from('user_id').default(''),
  code: string.default(''),
  origin: string.default(''),
  parentId: string.from('parent_id').default(''),
  parentUserId: string.from('parent_user_id').default(''),
}) {}

export const ReferralsComponentRedeemStatus = enumeration('ReferralsComponentRedeemStatus', {
  goodCode: 'goodCode',
  noReferralCode: 'noReferralCode',
  cancel: 'cancel',
})

/** Tells the host how the entry of a code has ended. */
export class ReferralCodeResult extends record('ReferralCodeResult', {
  statusCode: picklist(ReferralsComponentRedeemStatus),
}) {}

/** A card that is shared as a picture, with the user's code on it. */
export class RewardsInfoItemModel extends record('RewardsInfoItemModel', {
  title: string,
  /** May carry markup. */
  description: string,
  imageId: string.from('image_id'),
  legend: string,
  priority: integer,
}) {}

export class CardsReferralsResponse extends record('CardsReferralsResponse', {
  cards: array(nested(RewardsInfoItemModel)).from('cards_referrals'),
}) {}

/** A reason to invite friends; only "ON" is shown. */
export class ReferralOption extends record('ReferralOption', { name: string, state: string }) {}
