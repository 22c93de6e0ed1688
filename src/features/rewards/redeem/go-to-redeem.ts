import { refetchOnReturn } from '../../../host-bridge/device'
import { sendToHost } from '../../../host-bridge/host-messages'
import type { CashbackBalance } from '../records'
import { type CashbackRedeemOption, RedeemBalanceValidation, type RedeemValidation } from './records'

/** Asks the host to open the screen where the user enters the amount of cashback to redeem. */
export const goToRedeem = (
  { reference, name }: CashbackRedeemOption,
  { amount, amountPendingApproval }: CashbackBalance,
  validation: RedeemValidation,
) =>
  refetchOnReturn(
    sendToHost(
      'goToRedeem',
      new RedeemBalanceValidation({
        reference,
        redeemOptionName: name,
        balance: amount,
        validation,
        pendingBalance: amountPendingApproval,
      }),
    ),
  )
