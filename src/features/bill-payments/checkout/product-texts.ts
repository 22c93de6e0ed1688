import {
  BillPaymentsOpenAmountModuleCopies,
  BillPaymentsPaymentSummaryModuleCopies,
  BillPaymentsTransactionConfirmationModuleCopies,
} from '../copies'
import {
  GiftCardsOpenAmountModuleCopies,
  GiftCardsPaymentSummaryModuleCopies,
  GiftCardsTransactionConfirmationModuleCopies,
} from '../gift-cards-copies'
import {
  PhoneRechargesOpenAmountModuleCopies,
  PhoneRechargesPaymentSummaryModuleCopies,
  PhoneRechargesTransactionConfirmationModuleCopies,
} from '../phone-recharges-copies'

export const openAmountTexts = {
  giftCards: GiftCardsOpenAmountModuleCopies,
  billPayments: BillPaymentsOpenAmountModuleCopies,
  phoneRecharges: PhoneRechargesOpenAmountModuleCopies,
}
export const paymentSummaryTexts = {
  giftCards: GiftCardsPaymentSummaryModuleCopies,
  billPayments: BillPaymentsPaymentSummaryModuleCopies,
  phoneRecharges: PhoneRechargesPaymentSummaryModuleCopies,
}
export const transactionConfirmationTexts = {
  giftCards: GiftCardsTransactionConfirmationModuleCopies,
  billPayments: BillPaymentsTransactionConfirmationModuleCopies,
  phoneRecharges: PhoneRechargesTransactionConfirmationModuleCopies,
}
