import { sendLeaving } from '../../../host-bridge/host-messages'
import { ReferralCodeResult } from './records'

/** Tells the host how the entry of a code has ended; it goes on from there. */
export const endCodeEntry = (statusCode: ReferralCodeResult['statusCode']) =>
  sendLeaving('sendRedeemResult', new ReferralCodeResult({ statusCode }))
