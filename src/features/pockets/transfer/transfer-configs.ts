import type { TextGetter } from '../../../copies/use-copy'
import type { Detail } from '../../../design-system/result/details-card'
import {
  CreatePocketsTransactionModuleCopies,
  PresummaryPocketsModuleCopies,
  PresummaryRechargeModuleCopies,
  PresummaryWithdrawModuleCopies,
  RechargePocketsModuleCopies,
  WithdrawalPocketsModuleCopies,
} from '../copies'
import type { TransactionType } from '../records'

/** The differences between top-ups (`freeze`) and withdrawals (`unfreeze`). */
export const transferConfigs: Readonly<Record<TransactionType, TransferConfig>> = {
  freeze: {
    summaryRoute: 'pockets/presummary/recharge',
    sign: 1,
    events: {
      amountViewed: 'ZELP_ACCOUNT_POCKET_TOPUP_AMOUNT_VIEWED',
      amountAction: 'ZELP_ACCOUNT_POCKET_TOPUP_AMOUNT_ACTION',
      summaryViewed: 'ZELP_ACCOUNT_POCKET_TOPUP_PRESUMMARY_VIEWED',
      summaryAction: 'ZELP_ACCOUNT_POCKET_TOPUP_PRESUMMARY_ACTION',
      confirmationViewed: 'ZELP_ACCOUNT_POCKET_TOPUP_CONFIRMATION_VIEWED',
      confirmationAction: 'ZELP_ACCOUNT_POCKET_TTOPUP_CONFIRMATION_ACTION', // analytics uses this spelling
    },
    amountTexts(texts, formattedMaxAmount) {
      const { title, amountTitle, savingsAvailable, savingsPocket, continueLabel, errorBalance } =
        texts(RechargePocketsModuleCopies)
      return {
        title,
        amount: amountTitle,
        available: savingsAvailable,
        pocket: savingsPocket,
        next: continueLabel,
        outOfRange: `${errorBalance} ${formattedMaxAmount}`,
      }
    },
    summaryTexts(texts, pocket, account) {
      const copy = texts(PresummaryRechargeModuleCopies)
      const { pocketName, origin } = texts(PresummaryPocketsModuleCopies)
      return {
        ...copy,
        details: [
          [copy.transactionType, copy.transactionTypeValue],
          [pocketName, pocket],
          [origin, account],
        ],
      }
    },
    transactionTexts(texts) {
      const { approvedMessage, titleLoading, subtitleLoading } = texts(CreatePocketsTransactionModuleCopies)
      const { transactionTypeValue } = texts(PresummaryRechargeModuleCopies)
      return { title: approvedMessage, type: transactionTypeValue, titleLoading, subtitleLoading }
    },
  },

  unfreeze: {
    summaryRoute: 'pockets/presummary/withdraw',
    sign: -1,
    events: {
      amountAction: 'ZELP_ACCOUNT_POCKET_WITHDRAW_AMOUNT_ACTION',
      summaryViewed: 'ZELP_ACCOUNT_POCKET_WITHDRAW_PRESUMMARY_VIEWED',
      summaryAction: 'ZELP_ACCOUNT_POCKET_WITHDRAW_PRESUMMARY_ACTION',
      confirmationViewed: 'ZELP_ACCOUNT_POCKET_WITHDRAW_CONFIRMATION_VIEWED',
      confirmationAction: 'ZELP_ACCOUNT_POCKET_WITHDRAW_CONFIRMATION_ACTION',
    },
    amountTexts(texts, formattedMaxAmount) {
      const { title, amount, availableBalance, pocketName, continueText, errorBalance } =
        texts(WithdrawalPocketsModuleCopies)
      return {
        title,
        amount,
        available: availableBalance,
        pocket: pocketName,
        next: continueText,
        outOfRange: errorBalance.replace('__BALANCE__', () => formattedMaxAmount),
      }
    },
    summaryTexts(texts, _, account) {
      const copy = texts(PresummaryWithdrawModuleCopies)
      return {
        ...copy,
        details: [
          [copy.transactionType, copy.transaction],
          [copy.receiver, account],
        ],
      }
    },
    transactionTexts(texts) {
      const copy = texts(CreatePocketsTransactionModuleCopies)
      const { transaction } = texts(PresummaryWithdrawModuleCopies)
      return {
        title: copy.withdrawType,
        type: transaction,
        titleLoading: copy.titleLoadingWithdraw,
        subtitleLoading: copy.subtitleLoadingWithdraw,
      }
    },
  },
}

interface TransferConfig {
  readonly summaryRoute: 'pockets/presummary/recharge' | 'pockets/presummary/withdraw'
  /** 1 if the transfer increases the pocket's balance, -1 if it decreases it. */
  readonly sign: 1 | -1
  readonly events: {
    readonly amountViewed?: string
    readonly amountAction: string
    readonly summaryViewed: string
    readonly summaryAction: string
    readonly confirmationViewed: string
    readonly confirmationAction: string
  }
  amountTexts(
    texts: TextGetter,
    formattedMaxAmount: string,
  ): Texts<'title' | 'amount' | 'available' | 'pocket' | 'next' | 'outOfRange'>
  summaryTexts(texts: TextGetter, pocket: string, account: string): SummaryTexts
  transactionTexts(texts: TextGetter): Texts<'title' | 'type' | 'titleLoading' | 'subtitleLoading'>
}

interface SummaryTexts extends Texts<'navBarTitle' | 'title' | 'subtitle' | 'totalAmount' | 'detail' | 'confirm'> {
  readonly notification?: string
  readonly details: readonly Detail[]
}

type Texts<Member extends string> = Readonly<Record<Member, string>>
