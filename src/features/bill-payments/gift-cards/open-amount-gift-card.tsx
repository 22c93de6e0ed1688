import { useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { SkeletonBox } from '../../../design-system/skeleton/skeleton'
import { AsyncView } from '../../../screen-kit/async-view'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { OpenAmountScreen } from '../../../screen-kit/open-amount-screen'
import { Screen } from '../../../screen-kit/screen/screen'
import { amountRuleFor, insertLimits } from '../checkout/package-limits'
import { GiftCardsDataModuleCopies } from '../gift-cards-copies'
import { useMarket } from '../market'
import type { AdditionalServiceModel, BillServiceModel } from '../records'
import { useTopUpPackages } from '../top-up-packages'
import { useGiftCardSummary } from './use-gift-card-summary'

interface Props {
  readonly brand: BillServiceModel
  readonly product: AdditionalServiceModel
}

/** Page on which the user enters the amount of a gift card. */
export function OpenAmountGiftCard({ brand, product }: Props) {
  const copy = useCopy(GiftCardsDataModuleCopies)
  const { page } = usePage()
  const { route } = useMarket()
  const buildSummary = useGiftCardSummary(brand)
  const [text, setText] = useState('')
  const packages = useTopUpPackages(product)

  const loading = (
    <Screen shrinking title={brand.name}>
      <SkeletonBox height={48} />
    </Screen>
  )
  return (
    <AsyncView query={packages} loading={loading}>
      {([limits]) =>
        limits && (
          <OpenAmountScreen
            title={brand.name}
            description={insertLimits(copy.subtitleOpenAmount, limits)}
            amountLabel={copy.amount}
            rule={amountRuleFor(limits, copy)}
            text={text}
            onChange={setText}
            continueLabel={copy.continueButton}
            onContinue={amount =>
              page.open(route('bill_payments/payment_summary'), {
                argument: buildSummary(amount, product),
                transition: 'right',
              })
            }
          />
        )
      }
    </AsyncView>
  )
}
