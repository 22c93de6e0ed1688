import { finishFlow } from '../../../screen-kit/navigation/exit'
import type { Page } from '../../../screen-kit/navigation/page'
import { ReferralCodeResult } from './records'

/** Returns to the host app, whose next screen depends on the result. */
export const sendReferralCodeResult = (page: Page, statusCode: ReferralCodeResult['statusCode']) =>
  finishFlow(page, 'sendRedeemResult', new ReferralCodeResult({ statusCode }))
