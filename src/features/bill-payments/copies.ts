import { hostCopies, hostPageCopies, translationTables } from '../../copies/define-copies'
import { openAmountKeys, paymentResultKeys, paymentSummaryKeys, paymentTotalKey } from './checkout-copy-keys'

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

export const BillPaymentsPrefixSelectorModuleCopies = hostCopies(
  'BillPaymentsPrefixSelectorModuleCopies',
  'pay_bill_payments_',
  { description: 'prefix_description', continueLabel: 'continue_button' },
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

export const BillPaymentsDetailSheetModuleCopies = hostCopies(
  'BillPaymentsDetailSheetModuleCopies',
  'pay_bill_payments_',
  { statusApproved: 'status_approved', statusPending: 'status_pending', statusRejected: 'status_rejected' },
)

export const BillPaymentsOpenAmountModuleCopies = hostCopies(
  'BillPaymentsOpenAmountModuleCopies',
  'pay_bill_payments_',
  { description: 'open_amount_description', amount: 'open_amount', ...openAmountKeys },
  {
    mexico: {
      description: 'open_amount_description',
      amount: 'open_amount',
      amountSpecific: 'open_amount',
      ...openAmountKeys,
    },
  },
)

export const BillPaymentsPaymentSummaryModuleCopies = hostCopies(
  'BillPaymentsPaymentSummaryModuleCopies',
  'pay_bill_payments_',
  paymentSummaryKeys,
)

export const BillPaymentsTransactionConfirmationModuleCopies = hostCopies(
  'BillPaymentsTransactionConfirmationModuleCopies',
  'pay_bill_payments_',
  { ...paymentResultKeys, ...paymentTotalKey },
)

export const billPaymentTables = translationTables('PayBillPaymentsFeature')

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
