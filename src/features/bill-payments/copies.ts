import { hostCopies, hostPageCopies, translationTables, withPrefix } from '../../copies/define-copies'
import { paymentResultKeys, paymentSummaryKeys, paymentTotalKey } from './checkout-copy-keys'
import {
  GiftCardsOpenAmountModuleCopies,
  GiftCardsOpenAmountModuleCopiesMx,
  GiftCardsPaymentSummaryModuleCopies,
  GiftCardsPaymentSummaryModuleCopiesMx,
  GiftCardsTransactionConfirmationModuleCopies,
  GiftCardsTransactionConfirmationModuleCopiesMx,
  giftCardTables,
  giftCardTablesMx,
} from './gift-cards-copies'
import {
  PhoneRechargesOpenAmountModuleCopies,
  PhoneRechargesOpenAmountModuleCopiesMx,
  PhoneRechargesPaymentSummaryModuleCopies,
  PhoneRechargesPaymentSummaryModuleCopiesMx,
  PhoneRechargesTransactionConfirmationModuleCopies,
  PhoneRechargesTransactionConfirmationModuleCopiesMx,
  phoneRechargeTables,
  phoneRechargeTablesMx,
} from './phone-recharges-copies'

export const BillPaymentsHomeModuleCopies = hostCopies('BillPaymentsHomeModuleCopies', 'pay_bill_payments_', {
  title: 'title_service_pay',
  searchBarLabel: 'search_service',
  searchByService: 'home_search_by_service',
  rechargePhoneCategory: 'home_category_recharge_phone',
  seeMoreCategory: 'home_category_see_more',
  availableCategories: 'home_categories_availables',
  searchAvailableCategoriesHint: 'home_service_to_pay',
  paymentsMade: 'home_payments_made',
  seePaymentHistory: 'home_see_payment_history',
  payAgain: 'home_pay_again',
  saveBill: 'saved_bill',
  viewAll: 'home_view_all',
  billPaymentRestrictionTitle: 'restriction_title',
  billPaymentRestrictionDescription: 'restriction_description',
  carouselEmptyDataMessage: 'save_bill_msn_empty',
  errorSubtitle: 'error_subtitle',
  buttonRetry: 'recharge',
})
export const BillPaymentsHomeModuleCopiesMx = withPrefix(BillPaymentsHomeModuleCopies, 'pay_bill_payments_mx_')

export const BillPaymentsSearchServiceModuleCopies = hostCopies(
  'BillPaymentsSearchServiceModuleCopies',
  'pay_bill_payments_',
  {
    title: 'title_service_pay',
    subtitle: 'search_service_subtitle',
    emptyTitle: 'search_service_empty_title',
    emptyMessage: 'search_service_empty_message',
    errorTitle: 'error_title',
    errorMessage: 'error_subtitle',
    retry: 'search_service_retry',
  },
)
export const BillPaymentsSearchServiceModuleCopiesMx = withPrefix(
  BillPaymentsSearchServiceModuleCopies,
  'pay_bill_payments_mx_',
)

export const BillPaymentsPrefixSelectorModuleCopies = hostCopies(
  'BillPaymentsPrefixSelectorModuleCopies',
  'pay_bill_payments_',
  { description: 'prefix_description', continueLabel: 'continue_button' },
)
export const BillPaymentsPrefixSelectorModuleCopiesMx = withPrefix(
  BillPaymentsPrefixSelectorModuleCopies,
  'pay_bill_payments_mx_',
)

export const BillPaymentsDataModuleCopies = hostCopies('BillPaymentsDataModuleCopies', 'pay_bill_payments_', {
  subtitle: 'data_input',
  referenceNumber: 'data_reference_number',
  referenceInfo: 'data_where_is_reference_number',
  chooseAmount: 'data_select_amount',
  validateButton: 'data_valid',
  continueButton: 'data_continue',
  amountTitle: 'data_amount',
  commissionTitle: 'data_comission',
  freeCommissionTitle: 'data_commission_free',
  referenceBottomSheetSubtitle: 'data_reference_location',
  companyName: 'data_company',
  numberReference: 'data_reference_number_label',
  totalAmount: 'total_to_pay',
  goToHome: 'come_back_to_home',
  genericErrorMsg: 'generic_error',
  prefix: 'reference_prefix',
  tagLabel: 'tag_input',
  validateFormData: 'confirm_recharge_data',
  rangeErrorMessage: 'range_amount',
  aliasHint: 'alias_input_hint',
  paymentReminderTitle: 'reminder_title',
  paymentReminderDescription: 'reminder_description',
  paymentReminderAlertTitle: 'reminder_alert_title',
  paymentReminderAlertDescription: 'reminder_alert_description',
  exitAlertTitle: 'exit_flow_alert_title',
  exitAlertDescription: 'exit_flow_alert_description',
  exitAlertButtonLabel: 'exit',
  billSavedSuccess: 'bill_saved_success',
  deleteSavedBillNotification: 'delete_saved_bill_notification',
  savedBillEditedSuccessfully: 'saved_bill_edited',
  savedBillDeletedSuccessfully: 'saved_bill_deleted',
  saveButtonLabel: 'save_button_label',
  serviceWithAmountAsZeroMessage: 'service_with_amount_as_zero',
})
export const BillPaymentsDataModuleCopiesMx = withPrefix(BillPaymentsDataModuleCopies, 'pay_bill_payments_mx_')

export const BillPaymentsSaveBillModuleCopies = hostCopies('BillPaymentsSaveBillModuleCopies', 'pay_bill_payments_', {
  title: 'saved_bill',
  subtitle: 'save_bill_subtitle',
  addNewService: 'save_bill_add_new_service',
  payNowService: 'save_bill_pay_now_service',
  paidDefeated: 'save_bill_paid_defeated',
  viewDetail: 'save_bill_view_detail',
  expiresIn: 'save_bill_expires_in',
  expirationDate: 'save_bill_expiration_date',
  paid: 'save_bill_paid',
  paidExpire: 'save_bill_paid_expire',
  paidPending: 'save_bill_paid_pendind',
  errorTitle: 'error_title',
  errorSubtitle: 'error_subtitle',
  buttonRetry: 'recharge',
  buttonExit: 'exit',
  emptyTitle: 'save_bill_title_empty',
  emptyMessage: 'save_bill_msn_empty',
  buttonPayService: 'save_bill_detail_btn_pay',
  buttonHistory: 'save_bill_detail_btn_history',
  buttonEditService: 'save_bill_detail_btn_edit',
  buttonNeedHelp: 'save_bill_detail_btn_need_help',
  createDate: 'save_bill_detail_create_date',
  dueDate: 'save_bill_detail_due_date',
  searchBarLabel: 'search_service',
})
export const BillPaymentsSaveBillModuleCopiesMx = withPrefix(BillPaymentsSaveBillModuleCopies, 'pay_bill_payments_mx_')

export const BillPaymentsHistoryModuleCopies = hostCopies('BillPaymentsHistoryModuleCopies', 'pay_bill_payments_', {
  title: 'history_title',
  description: 'history_description',
  emptyMessage: 'history_empty',
  errorMessage: 'history_error',
  retry: 'recharge',
  sharedBill: 'history_shared_bill',
  date: 'history_date',
  reference: 'history_reference',
  total: 'history_total',
  commission: 'history_commission',
  fee: 'history_fee',
  methodPay: 'history_method_pay',
  methodPayValue: 'history_method_pay_value',
})
export const BillPaymentsHistoryModuleCopiesMx = withPrefix(BillPaymentsHistoryModuleCopies, 'pay_bill_payments_mx_')

export const BillPaymentsDetailSheetModuleCopies = hostCopies(
  'BillPaymentsDetailSheetModuleCopies',
  'pay_bill_payments_status_',
  { statusApproved: 'approved', statusPending: 'pending', statusRejected: 'rejected' },
)
export const BillPaymentsDetailSheetModuleCopiesMx = withPrefix(
  BillPaymentsDetailSheetModuleCopies,
  'pay_bill_payments_mx_status_',
)

export const BillPaymentsOpenAmountModuleCopies = hostCopies(
  'BillPaymentsOpenAmountModuleCopies',
  'pay_bill_payments_',
  {
    description: 'open_amount_description',
    amount: 'open_amount',
    totalAmount: 'open_amount_total_amount',
    multipleErrorMessage: 'multiple_amount_error',
    rangeAmountErrorMessage: 'amount_range_error',
    continueLabel: 'open_amount_continue_label',
  },
)

export const BillPaymentsOpenAmountModuleCopiesMx = hostCopies(
  'BillPaymentsOpenAmountModuleCopies',
  'pay_bill_payments_mx_',
  {
    description: 'open_amount_description',
    amount: 'open_amount',
    amountSpecific: 'open_amount',
    totalAmount: 'open_amount_total_amount',
    multipleErrorMessage: 'multiple_amount_error',
    rangeAmountErrorMessage: 'amount_range_error',
    continueLabel: 'open_amount_continue_label',
  },
)

export const BillPaymentsPaymentSummaryModuleCopies = hostCopies(
  'BillPaymentsPaymentSummaryModuleCopies',
  'pay_bill_payments_',
  paymentSummaryKeys,
)
export const BillPaymentsPaymentSummaryModuleCopiesMx = withPrefix(
  BillPaymentsPaymentSummaryModuleCopies,
  'pay_bill_payments_mx_',
)

export const BillPaymentsTransactionConfirmationModuleCopies = hostCopies(
  'BillPaymentsTransactionConfirmationModuleCopies',
  'pay_bill_payments_',
  { ...paymentResultKeys, ...paymentTotalKey },
)
export const BillPaymentsTransactionConfirmationModuleCopiesMx = withPrefix(
  BillPaymentsTransactionConfirmationModuleCopies,
  'pay_bill_payments_mx_',
)

const billPaymentTables = translationTables('PayBillPaymentsFeature')
const billPaymentTablesMx = translationTables('PayBillPaymentsMXFeature')

export const billPaymentsHomeCopies = hostPageCopies(billPaymentTables, BillPaymentsHomeModuleCopies)
export const servicesListCopies = hostPageCopies(billPaymentTables, BillPaymentsSearchServiceModuleCopies)
export const prefixSelectorCopies = hostPageCopies(billPaymentTables, BillPaymentsPrefixSelectorModuleCopies)
export const billDataCopies = hostPageCopies(billPaymentTables, BillPaymentsDataModuleCopies)
export const savedServicesCopies = hostPageCopies(
  billPaymentTables,
  BillPaymentsSaveBillModuleCopies,
  BillPaymentsDetailSheetModuleCopies,
)
export const paymentHistoryCopies = hostPageCopies(
  billPaymentTables,
  BillPaymentsHistoryModuleCopies,
  BillPaymentsDetailSheetModuleCopies,
)

export const billPaymentsHomeCopiesMx = hostPageCopies(billPaymentTablesMx, BillPaymentsHomeModuleCopiesMx)
export const servicesListCopiesMx = hostPageCopies(billPaymentTablesMx, BillPaymentsSearchServiceModuleCopiesMx)
export const prefixSelectorCopiesMx = hostPageCopies(billPaymentTablesMx, BillPaymentsPrefixSelectorModuleCopiesMx)
export const billDataCopiesMx = hostPageCopies(billPaymentTablesMx, BillPaymentsDataModuleCopiesMx)
export const savedServicesCopiesMx = hostPageCopies(
  billPaymentTablesMx,
  BillPaymentsSaveBillModuleCopiesMx,
  BillPaymentsDetailSheetModuleCopiesMx,
)
export const paymentHistoryCopiesMx = hostPageCopies(
  billPaymentTablesMx,
  BillPaymentsHistoryModuleCopiesMx,
  BillPaymentsDetailSheetModuleCopiesMx,
)

/** Each product has its own texts on the shared checkout pages. */
export const openAmountCopies = {
  giftCards: hostPageCopies(giftCardTables, GiftCardsOpenAmountModuleCopies),
  billPayments: hostPageCopies(billPaymentTables, BillPaymentsOpenAmountModuleCopies),
  phoneRecharges: hostPageCopies(phoneRechargeTables, PhoneRechargesOpenAmountModuleCopies),
}
export const openAmountCopiesMx = {
  giftCards: hostPageCopies(giftCardTablesMx, GiftCardsOpenAmountModuleCopiesMx),
  billPayments: hostPageCopies(billPaymentTablesMx, BillPaymentsOpenAmountModuleCopiesMx),
  phoneRecharges: hostPageCopies(phoneRechargeTablesMx, PhoneRechargesOpenAmountModuleCopiesMx),
}
export const paymentSummaryCopies = {
  giftCards: hostPageCopies(giftCardTables, GiftCardsPaymentSummaryModuleCopies),
  billPayments: hostPageCopies(billPaymentTables, BillPaymentsPaymentSummaryModuleCopies),
  phoneRecharges: hostPageCopies(phoneRechargeTables, PhoneRechargesPaymentSummaryModuleCopies),
}
export const paymentSummaryCopiesMx = {
  giftCards: hostPageCopies(giftCardTablesMx, GiftCardsPaymentSummaryModuleCopiesMx),
  billPayments: hostPageCopies(billPaymentTablesMx, BillPaymentsPaymentSummaryModuleCopiesMx),
  phoneRecharges: hostPageCopies(phoneRechargeTablesMx, PhoneRechargesPaymentSummaryModuleCopiesMx),
}
export const transactionConfirmationCopies = {
  giftCards: hostPageCopies(giftCardTables, GiftCardsTransactionConfirmationModuleCopies),
  billPayments: hostPageCopies(billPaymentTables, BillPaymentsTransactionConfirmationModuleCopies),
  phoneRecharges: hostPageCopies(phoneRechargeTables, PhoneRechargesTransactionConfirmationModuleCopies),
}
export const transactionConfirmationCopiesMx = {
  giftCards: hostPageCopies(giftCardTablesMx, GiftCardsTransactionConfirmationModuleCopiesMx),
  billPayments: hostPageCopies(billPaymentTablesMx, BillPaymentsTransactionConfirmationModuleCopiesMx),
  phoneRecharges: hostPageCopies(phoneRechargeTablesMx, PhoneRechargesTransactionConfirmationModuleCopiesMx),
}
