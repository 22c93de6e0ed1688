import { hostCopies, hostPageCopies, ownCopies, ownPageCopies, translationTables } from '../../copies/define-copies'

export const SpendingLimitModuleCopies = hostCopies('SpendingLimitModuleCopies', 'pay_creditlinelimit_', {
  headerTitle: 'title',
  headerSubtitle: 'subtitle',
  amountSelected: 'chooser_title',
  minValue: 'min_title',
  maxValue: 'max_title',
  amountUsed: 'used_balance',
  disclaimerInfo: 'info',
  confirmTitle: 'confirm',
  minAmountErrorTitle: 'invalid_min_amount',
  maxAmountErrorTitle: 'invalid_max_amount',
  agreeTitle: 'success_ok',
  retryTitle: 'error_retry',
  createdStatusTitle: 'loading_title',
  createdStatusSubtitle: 'loading_subtitle',
  pendingStatusTitle: 'pending_title',
  pendingStatusSubtitle: 'pending_subtitle',
  successStatusTitle: 'success_title',
  successStatusSubtitle: 'success_subtitle',
  successNoLimitStatusTitle: 'removed_success_title',
  successNoLimitStatusSubtitle: 'removed_success_subtitle',
  errorStatusTitle: 'error_title',
  errorNotificationTitle: 'generic_error',
  errorStatusSubtitle: 'error_subtitle',
})

export const CashWithdrawalModuleCopies = ownCopies('CashWithdrawalModuleCopies', {
  errorTitle: {
    es: 'Algo ocurrió. Por favor intenta más tarde.',
    en: 'Something went wrong. Please try again later.',
    pt: 'Something went wrong. Please try again later.',
  },
})

export const spendingLimitCopies = hostPageCopies(
  translationTables('PayCardSpendingLimitFeature'),
  SpendingLimitModuleCopies,
)
export const cashWithdrawalCopies = ownPageCopies(CashWithdrawalModuleCopies)
