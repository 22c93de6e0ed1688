import type { Page } from '../../../screen-kit/navigation/page'
import { ReferralCodeResult } from './records'

/** Returns to the host, and reports whether the user has entered a referral code. */
export const sendReferralCodeResult = (page: Page, statusCode: ReferralCodeResult['statusCode']) =>
  page.endVisit({ message: 'sendRedeemResult', params: new ReferralCodeResult({ statusCode }), alwaysSend: true })
