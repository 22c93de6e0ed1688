import { useCopy } from '../../../copies/use-copy'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { buildPaymentSummary, formatFee } from '../checkout/build-payment-summary'
import { MoneyLabels, PaymentReference } from '../checkout/records'
import { GiftCardsDataModuleCopies } from '../gift-cards-copies'
import type { AdditionalServiceModel, BillServiceModel } from '../records'

/** Returns a function that creates the payment summary for a gift card. */
export function useGiftCardSummary(brand: BillServiceModel) {
  const copy = useCopy(GiftCardsDataModuleCopies)
  const { user, country } = usePage()

  return (amount: number, product: AdditionalServiceModel | undefined) =>
    buildPaymentSummary('giftCards', {
      biller: brand,
      amount,
      serviceName: brand.title,
      referenceTypeId: brand.supportedReferences[0]?.referenceTypeId,
      references: [new PaymentReference({ id: 'bill_id', value: user?.phone ?? '' })],
      categoryId: 11,
      rechargeOptionId: product?.id,
      details: [
        [copy.trade, brand.title],
        [copy.service, copy.title],
      ],
      labels: new MoneyLabels({
        amount: copy.cardAmount,
        fee: copy.fee,
        free: formatFee(brand, copy.free, country.currency),
        total: copy.totalAmount,
      }),
    })
}
