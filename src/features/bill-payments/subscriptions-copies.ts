import { hostCopies, hostPageCopies, translationTables } from '../../copies/define-copies'

export const BillPaymentsMySubscriptionsModuleCopies = hostCopies(
  'BillPaymentsMySubscriptionsModuleCopies',
  'pay_subscriptions_',
  {
    title: 'payment_summary_title',
    subtitle: 'payment_summary_subtitle',
    amountTotal: 'amount_total',
    errorTitle: 'error_title',
    errorSubtitle: 'error_subtitle',
    buttonRetry: 'error_retry',
    buttonExit: 'error_exit',
    movementsErrorTitle: 'movements_error_title',
    movementsErrorRetry: 'movements_error_retry',
    emptyMessage: 'error_empty_title',
  },
)

export const BillPaymentsMySubscriptionsDetailCopies = hostCopies(
  'BillPaymentsMySubscriptionsDetailCopies',
  'pay_subscriptions_',
  {
    transactionDate: 'detail_transaction_date',
    paymentMethod: 'detail_payment_method',
    paymentMethodValue: 'detail_payment_method_value',
    brand: 'detail_brand',
    numberReference: 'detail_number_reference',
    cashback: 'detail_cashback',
    subscriptionStatus: 'movements_status',
    needHelp: 'detail_need_help',
  },
)

export const subscriptionsHomeCopies = hostPageCopies(
  translationTables('PaySubscriptionsFeature'),
  BillPaymentsMySubscriptionsModuleCopies,
  BillPaymentsMySubscriptionsDetailCopies,
)
