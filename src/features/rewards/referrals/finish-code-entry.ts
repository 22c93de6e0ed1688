import { finishFlow } from '../../../screen-kit/navigation/exit'
import type { Page } from '../../../screen-kit/navigation/page'
import { ReferralCodeResult } from './records'

/** Returns to the host with the result, and the host continues its own flow. */
export const finishCodeEntry = (page: Page, statusCode: ReferralCodeResult['statusCode']) =>
  finishFlow(page, 'sendRedeemResult', new ReferralCodeResult({ statusCode }))
