import { type HostCopies, hostPageCopies } from '../../../copies/define-copies'
import {
  BillPaymentsOpenAmountModuleCopies,
  BillPaymentsPaymentSummaryModuleCopies,
  BillPaymentsTransactionConfirmationModuleCopies,
  billPaymentTables,
} from '../copies'
import {
  GiftCardsOpenAmountModuleCopies,
  GiftCardsPaymentSummaryModuleCopies,
  GiftCardsTransactionConfirmationModuleCopies,
  giftCardTables,
} from '../gift-cards-copies'
import {
  PhoneRechargesOpenAmountModuleCopies,
  PhoneRechargesPaymentSummaryModuleCopies,
  PhoneRechargesTransactionConfirmationModuleCopies,
  phoneRechargeTables,
} from '../phone-recharges-copies'
import type { CheckoutProduct } from './records'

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

/** Returns the texts of a checkout page for one product. */
export const productCopies = (texts: Readonly<Record<CheckoutProduct, HostCopies>>, product: CheckoutProduct) =>
  hostPageCopies(translationTablesOf[product], texts[product])

const translationTablesOf = {
  giftCards: giftCardTables,
  billPayments: billPaymentTables,
  phoneRecharges: phoneRechargeTables,
}
