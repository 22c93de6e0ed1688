import { AmountFormatter } from '../../../design-system/money/amount-formatter'
import { roundFloat } from '../../../design-system/money/round-float'
import type { Currency } from '../../../host-bridge/country'
import type { NumericId } from '../../../records'
import type { BillServiceModel } from '../records'
import {
  type CheckoutProduct,
  type MoneyLabels,
  PaymentSummaryArgs,
  PaymentSummaryOrder,
  SummaryDetail,
} from './records'

interface Purchase extends Pick<PaymentSummaryOrder, 'amount' | 'serviceName' | 'references' | 'categoryId'> {
  readonly rechargeOptionId?: NumericId
  readonly biller: BillServiceModel
  readonly referenceTypeId: NumericId | undefined
  /** Rows of the payment summary, for example the phone number. */
  readonly details: readonly (readonly [label: string, value: string])[]
  readonly labels: MoneyLabels
}

export const buildPaymentSummary = (
  product: CheckoutProduct,
  { biller, referenceTypeId = 0, details, labels, ...purchase }: Purchase,
) =>
  new PaymentSummaryArgs({
    product,
    details: details.map(([label, value]) => new SummaryDetail({ label, value })),
    labels,
    order: new PaymentSummaryOrder({
      ...purchase,
      amountWithTaxes: roundFloat(purchase.amount + biller.fee),
      serviceSku: biller.zlpServiceSku,
      referenceTypeId,
    }),
  })

/** Returns a copy of the payment summary with another amount and the same fee. */
export const withAmount = (summary: PaymentSummaryArgs, amount: number) =>
  summary.with({
    order: summary.order.with({ amount, amountWithTaxes: roundFloat(amount + feeOf(summary.order)) }),
  })

export const feeOf = ({ amount, amountWithTaxes }: PaymentSummaryOrder) => roundFloat(amountWithTaxes - amount)

/** Formats the biller's fee, or returns `freeText` if the biller charges none. */
export const formatFee = ({ commission, fee }: BillServiceModel, freeText: string, currency: Currency) =>
  commission === 0 ? freeText : AmountFormatter(fee, currency)
