import { finishFlow } from '../../../screen-kit/navigation/exit'
import type { Page } from '../../../screen-kit/navigation/page'
import { ReferralCodeResult } from './records'

/** Tells the host how the entry of a code has ended; it goes on from there. */
export const finishCodeEntry = (page: Page, statusCode: ReferralCodeResult['statusCode']) =>
  finishFlow(page, 'sendRedeemResult', new ReferralCodeResult({ statusCode }))
