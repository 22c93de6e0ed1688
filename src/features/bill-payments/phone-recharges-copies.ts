import { hostCopies, hostPageCopies, translationTables, withPrefix } from '../../copies/define-copies'
import { paymentResultKeys, paymentSummaryKeys, paymentTotalKey } from './checkout-copy-keys'

export const PhoneRechargesHomeModuleCopies = hostCopies('PhoneRechargesHomeModuleCopies', 'pay_phone_recharges_', {
  title: 'title',
  operators: 'home_operators',
  selectOperators: 'home_select_operator',
})
export const PhoneRechargesHomeModuleCopiesMx = withPrefix(PhoneRechargesHomeModuleCopies, 'pay_phone_recharges_mx_')

export const PhoneRechargesDataModuleCopies = hostCopies('PhoneRechargesDataModuleCopies', 'pay_phone_recharges_', {
  title: 'title',
  phone: 'data_phone',
  company: 'company',
  fee: 'fee',
  free: 'free',
  totalAmount: 'total_amount',
  phoneNumber: 'data_enter_phone_number',
  amount: 'amount_label',
  selectRechargeOption: 'data_select_recharge_option',
  selectAmount: 'data_select_amount',
  rangeAmountErrorMessage: 'amount_range_error',
  saveContactTitle: 'data_save_contact_title',
  saveContactDescription: 'data_save_contact_description',
  continueButton: 'continue',
})
export const PhoneRechargesDataModuleCopiesMx = withPrefix(PhoneRechargesDataModuleCopies, 'pay_phone_recharges_mx_')

export const PhoneRechargesOpenAmountModuleCopies = hostCopies(
  'PhoneRechargesOpenAmountModuleCopies',
  'pay_phone_recharges_',
  {
    title: 'open_amount_title',
    description: 'open_amount_description',
    amount: 'open_amount_amount',
    totalAmount: 'open_amount_total_amount',
    multipleErrorMessage: 'multiple_amount_error',
    rangeAmountErrorMessage: 'amount_range_error',
    continueLabel: 'open_amount_continue_label',
  },
)

export const PhoneRechargesOpenAmountModuleCopiesMx = hostCopies(
  'PhoneRechargesOpenAmountModuleCopies',
  'pay_phone_recharges_mx_',
  {
    title: 'open_amount_title',
    description: 'open_amount_description',
    amount: 'open_amount_amount',
    amountSpecific: 'open_amount_amount',
    totalAmount: 'open_amount_total_amount',
    multipleErrorMessage: 'multiple_amount_error',
    rangeAmountErrorMessage: 'amount_range_error',
    continueLabel: 'open_amount_continue_label',
  },
)

export const PhoneRechargesPaymentSummaryModuleCopies = hostCopies(
  'PhoneRechargesPaymentSummaryModuleCopies',
  'pay_phone_recharges_',
  paymentSummaryKeys,
)
export const PhoneRechargesPaymentSummaryModuleCopiesMx = withPrefix(
  PhoneRechargesPaymentSummaryModuleCopies,
  'pay_phone_recharges_mx_',
)

export const PhoneRechargesTransactionConfirmationModuleCopies = hostCopies(
  'PhoneRechargesTransactionConfirmationModuleCopies',
  'pay_phone_recharges_',
  { ...paymentResultKeys, ...paymentTotalKey },
)
export const PhoneRechargesTransactionConfirmationModuleCopiesMx = withPrefix(
  PhoneRechargesTransactionConfirmationModuleCopies,
  'pay_phone_recharges_mx_',
)

export const phoneRechargeTables = translationTables('PayPhoneRechargesFeature')
export const phoneRechargeTablesMx = translationTables('PayPhoneRechargesMXFeature')

export const phoneRechargesHomeCopies = hostPageCopies(phoneRechargeTables, PhoneRechargesHomeModuleCopies)
export const phoneRechargesHomeCopiesMx = hostPageCopies(phoneRechargeTablesMx, PhoneRechargesHomeModuleCopiesMx)
export const phoneRechargeDataCopies = hostPageCopies(phoneRechargeTables, PhoneRechargesDataModuleCopies)
export const phoneRechargeDataCopiesMx = hostPageCopies(phoneRechargeTablesMx, PhoneRechargesDataModuleCopiesMx)
