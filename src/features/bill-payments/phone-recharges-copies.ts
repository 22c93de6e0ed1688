import { hostCopies, hostPageCopies, translationTables } from '../../copies/define-copies'
import { openAmountKeys, paymentResultKeys, paymentSummaryKeys, paymentTotalKey } from './checkout-copy-keys'

export const PhoneRechargesHomeModuleCopies = hostCopies('PhoneRechargesHomeModuleCopies', 'pay_phone_recharges_', {
  title: 'title',
  operators: 'home_operators',
  selectOperators: 'home_select_operator',
})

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

const openAmountTitleKeys = {
  title: 'open_amount_title',
  description: 'open_amount_description',
  amount: 'open_amount_amount',
}
export const PhoneRechargesOpenAmountModuleCopies = hostCopies(
  'PhoneRechargesOpenAmountModuleCopies',
  'pay_phone_recharges_',
  { ...openAmountTitleKeys, ...openAmountKeys },
  { mexico: { ...openAmountTitleKeys, amountSpecific: 'open_amount_amount', ...openAmountKeys } },
)

export const PhoneRechargesPaymentSummaryModuleCopies = hostCopies(
  'PhoneRechargesPaymentSummaryModuleCopies',
  'pay_phone_recharges_',
  paymentSummaryKeys,
)

export const PhoneRechargesTransactionConfirmationModuleCopies = hostCopies(
  'PhoneRechargesTransactionConfirmationModuleCopies',
  'pay_phone_recharges_',
  { ...paymentResultKeys, ...paymentTotalKey },
)

export const phoneRechargeTables = translationTables('PayPhoneRechargesFeature')

export const phoneRechargesHomeCopies = hostPageCopies(phoneRechargeTables, PhoneRechargesHomeModuleCopies)
export const phoneRechargeDataCopies = hostPageCopies(phoneRechargeTables, PhoneRechargesDataModuleCopies)
