import { array, boolean, decoration, enumeration, integer, nested, picklist, record, string } from '../../../records'

/** A friend who has signed up with the user's referral code. */
export class ReferredFriend extends record('ReferredFriend', {
  userId: string.from('user_id'),
  /** Cashback that the user has earned for this friend. */
  amount: string,
  limit: string,
  name: string.default(''),
  createdAt: string.from('created_at').default(''),
}) {}

/** The user's referral code, and the friends who have signed up with it. */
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

export class ReferralCodeRequest extends record('ReferralCodeRequest', { code: string, origin: string }) {}

/** Response to `registerReferralCode`. */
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

export class ReferralCodeResult extends record('ReferralCodeResult', {
  statusCode: picklist(ReferralsComponentRedeemStatus),
}) {}

/** An invitation that the user can share as an image. */
export class RewardsInfoItemModel extends record('RewardsInfoItemModel', {
  title: string,
  /** May contain HTML tags such as `<b>`. */
  description: string,
  imageId: decoration.from('image_id'),
  legend: string,
  priority: integer,
}) {}

export class CardsReferralsResponse extends record('CardsReferralsResponse', {
  cards: array(nested(RewardsInfoItemModel)).from('cards_referrals'),
}) {}

/** A reason to invite friends, shown if its state is "ON". */
export class ReferralOption extends record('ReferralOption', { name: string, state: string }) {}
