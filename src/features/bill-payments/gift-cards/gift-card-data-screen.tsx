import { PageErrorView } from '../../../screen-kit/error-view'
import { type BillServiceModel, isInterfaceKind } from '../records'
import { FixedAmountGiftCard } from './fixed-amount-gift-card'
import { OpenAmountGiftCard } from './open-amount-gift-card'

/** Data page of a gift card brand. */
export default function GiftCardDataScreen({ input: brand }: { input: BillServiceModel }) {
  const isOpen = isInterfaceKind(brand.userInterface, 'giftCardOpenAmount')
  const product = brand.additionalServices?.[0]

  // Shows an error if the backend has returned no product or amount that the user could buy.
  const canBeBought = brand.supportedReferences.length > 0 && (product || (brand.amounts?.length && !isOpen))
  if (!canBeBought) return <PageErrorView />
  return isOpen && product ? (
    <OpenAmountGiftCard brand={brand} product={product} />
  ) : (
    <FixedAmountGiftCard brand={brand} />
  )
}
