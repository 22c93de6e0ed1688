import { record, text } from '../../../records'
import { generic } from '../edition'
import { rewardsRequest } from '../rewards-request'

class ReferralSummary extends record('ReferralSummary', { code: text }) {}

/** The user's own code, which comes with the list of friends. */
export const referralSummary = () =>
  rewardsRequest(generic, 'refer/child?origin=CREDIT_CARD&page=1&perPage=1', ReferralSummary, { version: 2 })
