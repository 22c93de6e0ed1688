import { useQuery } from '@tanstack/react-query'
import { useCopy } from '../../../copies/use-copy'
import type { Detail } from '../../../design-system/result/details-card'
import { send } from '../../../host-bridge/backend-request'
import {
  CreatePocketsTransactionModuleCopies,
  PresummaryPocketsModuleCopies,
  PresummaryRechargeModuleCopies,
  PresummaryWithdrawModuleCopies,
  RechargePocketsModuleCopies,
  WithdrawalPocketsModuleCopies,
} from '../copies'
import type { Pocket, TransactionType } from '../records'
import { balances } from '../requests'

/** The differences between top-ups (`freeze`) and withdrawals (`unfreeze`). */
export const transferConfigs: Readonly<Record<TransactionType, TransferConfig>> = {
  freeze: {
    summaryRoute: 'pockets/presummary/recharge',
    sign: 1,
    useMaxAmount: initial =>
      useQuery({
        queryKey: ['available balance'],
        initialData: initial,
        queryFn: async () => (await send(balances())).availableBalance,
      }).data,
    events: {
      amountViewed: 'ZELP_ACCOUNT_POCKET_TOPUP_AMOUNT_VIEWED',
      amountAction: 'ZELP_ACCOUNT_POCKET_TOPUP_AMOUNT_ACTION',
      summaryViewed: 'ZELP_ACCOUNT_POCKET_TOPUP_PRESUMMARY_VIEWED',
      summaryAction: 'ZELP_ACCOUNT_POCKET_TOPUP_PRESUMMARY_ACTION',
      confirmationViewed: 'ZELP_ACCOUNT_POCKET_TOPUP_CONFIRMATION_VIEWED',
      confirmationAction: 'ZELP_ACCOUNT_POCKET_TTOPUP_CONFIRMATION_ACTION', // analytics uses this spelling
    },
    useAmountTexts(formattedMaxAmount) {
      const { title, amountTitle, savingsAvailable, savingsPocket, continueLabel, errorBalance } =
        useCopy(RechargePocketsModuleCopies)
      return {
        title,
        amount: amountTitle,
        available: savingsAvailable,
        pocket: savingsPocket,
        next: continueLabel,
        outOfRange: `${errorBalance} ${formattedMaxAmount}`,
      }
    },
    useSummaryTexts(pocket, account) {
      const copy = useCopy(PresummaryRechargeModuleCopies)
      const { pocketName, origin } = useCopy(PresummaryPocketsModuleCopies)
      return {
        ...copy,
        details: [
          [copy.transactionType, copy.transactionTypeValue],
          [pocketName, pocket],
          [origin, account],
        ],
      }
    },
    useTransactionTexts() {
      const { approvedMessage, titleLoading, subtitleLoading } = useCopy(CreatePocketsTransactionModuleCopies)
      const { transactionTypeValue } = useCopy(PresummaryRechargeModuleCopies)
      return { title: approvedMessage, type: transactionTypeValue, titleLoading, subtitleLoading }
    },
  },

  unfreeze: {
    summaryRoute: 'pockets/presummary/withdraw',
    sign: -1,
    useMaxAmount: (_, { balance = 0 }) => balance,
    events: {
      amountAction: 'ZELP_ACCOUNT_POCKET_WITHDRAW_AMOUNT_ACTION',
      summaryViewed: 'ZELP_ACCOUNT_POCKET_WITHDRAW_PRESUMMARY_VIEWED',
      summaryAction: 'ZELP_ACCOUNT_POCKET_WITHDRAW_PRESUMMARY_ACTION',
      confirmationViewed: 'ZELP_ACCOUNT_POCKET_WITHDRAW_CONFIRMATION_VIEWED',
      confirmationAction: 'ZELP_ACCOUNT_POCKET_WITHDRAW_CONFIRMATION_ACTION',
    },
    useAmountTexts(formattedMaxAmount) {
      const { title, amount, availableBalance, pocketName, continueText, errorBalance } =
        useCopy(WithdrawalPocketsModuleCopies)
      return {
        title,
        amount,
        available: availableBalance,
        pocket: pocketName,
        next: continueText,
        outOfRange: errorBalance.replace('__BALANCE__', () => formattedMaxAmount),
      }
    },
    useSummaryTexts(_, account) {
      const copy = useCopy(PresummaryWithdrawModuleCopies)
      return {
        ...copy,
        details: [
          [copy.transactionType, copy.transaction],
          [copy.receiver, account],
        ],
      }
    },
    useTransactionTexts() {
      const copy = useCopy(CreatePocketsTransactionModuleCopies)
      const { transaction } = useCopy(PresummaryWithdrawModuleCopies)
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
  /** The maximum amount of the transfer, updated while the page is open. */
  useMaxAmount(initial: number, pocket: Pocket): number
  readonly events: {
    readonly amountViewed?: string
    readonly amountAction: string
    readonly summaryViewed: string
    readonly summaryAction: string
    readonly confirmationViewed: string
    readonly confirmationAction: string
  }
  useAmountTexts(formattedMaxAmount: string): Texts<'title' | 'amount' | 'available' | 'pocket' | 'next' | 'outOfRange'>
  useSummaryTexts(pocket: string, account: string): SummaryTexts
  useTransactionTexts(): Texts<'title' | 'type' | 'titleLoading' | 'subtitleLoading'>
}

interface SummaryTexts extends Texts<'navBarTitle' | 'title' | 'subtitle' | 'totalAmount' | 'detail' | 'confirm'> {
  readonly notification?: string
  readonly details: readonly Detail[]
}

type Texts<Member extends string> = Readonly<Record<Member, string>>
