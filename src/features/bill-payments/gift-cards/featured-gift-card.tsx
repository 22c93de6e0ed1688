import { useEffect, useEffectEvent } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { RemoteAssetImage } from '../../../design-system/image/remote-asset-image'
import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'
import { ProgressRing } from '../../../design-system/loader/progress-ring'
import { TaggedRichText } from '../../../design-system/text/tagged-rich-text'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { OpenAmountRouteArgs } from '../checkout/records'
import { useEdition } from '../edition'
import { GiftCardsDataModuleCopies } from '../gift-cards-copies'
import { type AdditionalServiceModel, type BillServiceModel, isOfKind } from '../records'
import type { TopUpPackages } from '../top-up-packages'
import styles from './featured-gift-card.module.css'
import { ProductChips } from './product-chips'
import { useGiftCardCheckout } from './use-gift-card-checkout'

interface Props {
  readonly brand: BillServiceModel
  readonly products: readonly AdditionalServiceModel[]
  readonly packages: TopUpPackages
}

/** A brand with words and a picture of its own, whose cards come in fixed amounts or in any other. */
export function FeaturedGiftCard({ brand, products, packages }: Props) {
  const copy = useCopy(GiftCardsDataModuleCopies)
  const { page } = usePage()
  const { route } = useEdition()
  const order = useGiftCardCheckout(brand)
  const { option: chosen, choose, isFetching, data } = packages
  const { header, footer, remoteAssetId } = brand.extraData ?? {}

  const other = brand.additionalServices?.find(({ interface: kind }) => isOfKind(kind, 'giftCardOpenAmount'))
  const isOther = other !== undefined && chosen?.id === other.id
  const limits = isOther ? data?.[0] : undefined

  // Its limits belong to the amount, so it is asked for once they are there.
  const askForAmount = useEffectEvent(() => {
    if (!limits) return
    packages.forget()
    page.open(route('bill_payments/open_amount'), {
      argument: new OpenAmountRouteArgs({ package: limits, summary: order(0, other) }),
      transition: 'right',
    })
  })
  useEffect(() => {
    if (limits) askForAmount()
  }, [limits])

  return (
    <>
      <div className={styles.brand}>
        {header && (
          <p>
            <TaggedRichText text={header} />
          </p>
        )}
        <RemoteAssetImage assetKey={remoteAssetId ?? 'ZELPY-BILL-PAYMENTS-GIFTCARD-GOOGLE'} width={130} height={180} />
      </div>
      <ProductChips title={copy.chooseAmount} products={products} selected={chosen} onSelect={choose} />
      {other && (
        <ListItem
          chevron={!(isOther && isFetching)}
          trailing={isOther && isFetching && <ProgressRing size={24} />}
          onPress={() => choose(other)}
        >
          <ListItemText>{other.name}</ListItemText>
        </ListItem>
      )}
      {footer && <p className={styles.footer}>{footer.replaceAll('<br>', '\n')}</p>}
    </>
  )
}
