/**
 * Translation keys of the page on which the user enters an amount. Each product adds a prefix, for example "pay_gift_cards_". In Mexico, the
 * module also requests `amountSpecific`, which isn't shown.
 */
export const openAmountKeys = {
  totalAmount: 'open_amount_total_amount',
  multipleErrorMessage: 'multiple_amount_error',
  rangeAmountErrorMessage: 'amount_range_error',
  continueLabel: 'open_amount_continue_label',
}

/** Translation keys of the payment summary. */
export const paymentSummaryKeys = {
  title: 'summary_title',
  description: 'summary_description',
  continueLabel: 'summary_continue_label',
  exitAlertTitle: 'summary_exit_flow_alert_title',
  exitAlertDescription: 'summary_exit_flow_alert_description',
  exitAlertButtonLabel: 'exit',
}

/** Translation keys of the page that shows the result of a payment. */
export const paymentResultKeys = {
  loadingTitle: 'loading_title',
  loadingSubtitle: 'loading_subtitle',
  serviceName: 'service_name',
  approvedTransactionDescription: 'approved_transaction_description',
  pendingTransactionDescription: 'pending_transaction_description',
  rejectedTransactionDescription: 'rejected_transaction_description',
  primaryButtonText: 'primary_button_text',
  secondaryButtonText: 'secondary_button_text',
  pendingNotificationText: 'pending_notification_text',
  sharedImageMessage: 'shared_image_message',
  contactList: 'contact_list',
  shareVoucher: 'share_voucher',
  downloadVoucher: 'download_voucher',
}

/** The host expects this key last, so it isn't part of `paymentResultKeys`. */
export const paymentTotalKey = { totalAmount: 'transaction_total_amount' }
