import { AmountFormatter } from '../../../design-system/money/amount-formatter'
import { clearNoise } from '../../../design-system/money/clear-noise'
import type { Currency } from '../../../host-bridge/country'
import type { NumericId } from '../../../records'
import type { BillServiceModel } from '../records'
import { type CheckoutProduct, type MoneyLabels, PaymentSummaryArgs, PaymentSummaryOrder, SummaryFact } from './records'

interface Purchase extends Pick<PaymentSummaryOrder, 'amount' | 'serviceName' | 'references' | 'categoryId'> {
  readonly rechargeOptionId?: NumericId
  readonly biller: BillServiceModel
  readonly referenceTypeId: NumericId | undefined
  /** Each label with its value, in order. */
  readonly facts: readonly (readonly [label: string, value: string])[]
  readonly labels: MoneyLabels
}

/** The order for a purchase, with what the summary says about it. */
export const buildCheckout = (
  product: CheckoutProduct,
  { biller, referenceTypeId = 0, facts, labels, ...ordered }: Purchase,
) =>
  new PaymentSummaryArgs({
    product,
    facts: facts.map(([label, value]) => new SummaryFact({ label, value })),
    labels,
    order: new PaymentSummaryOrder({
      ...ordered,
      amountWithTaxes: clearNoise(ordered.amount + biller.fee),
      serviceSku: biller.zlpServiceSku,
      referenceTypeId,
    }),
  })

/** The same purchase with another amount; the fee stays. */
export const withAmount = (checkout: PaymentSummaryArgs, amount: number) =>
  checkout.with({
    order: checkout.order.with({ amount, amountWithTaxes: clearNoise(amount + feeOf(checkout.order)) }),
  })

export const feeOf = ({ amount, amountWithTaxes }: PaymentSummaryOrder) => clearNoise(amountWithTaxes - amount)

/** What a biller takes for itself. `free` stands for nothing; a fee that isn't known is written as 0. */
export const formatFee = ({ commission, fee }: BillServiceModel, free: string, currency: Currency) =>
  commission === 0 ? free : AmountFormatter(fee, currency)
