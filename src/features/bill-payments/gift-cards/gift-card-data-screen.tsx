import { PageErrorView } from '../../../screen-kit/error-view'
import { type BillServiceModel, isInterfaceKind } from '../records'
import { FixedAmountGiftCard } from './fixed-amount-gift-card'
import { OpenAmountGiftCard } from './open-amount-gift-card'

/** Page for buying a gift card of the selected brand. */
export default function GiftCardDataScreen({ input: brand }: { input: BillServiceModel }) {
  const hasOpenAmount = isInterfaceKind(brand.userInterface, 'giftCardOpenAmount')
  const product = brand.additionalServices?.[0]

  // Some brands have no gift cards to buy.
  const canBeBought = brand.supportedReferences.length > 0 && (product || (brand.amounts?.length && !hasOpenAmount))
  if (!canBeBought) return <PageErrorView />
  return hasOpenAmount && product ? (
    <OpenAmountGiftCard brand={brand} product={product} />
  ) : (
    <FixedAmountGiftCard brand={brand} />
  )
}
