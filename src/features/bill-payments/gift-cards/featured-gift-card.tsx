import { useEffect, useEffectEvent } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { RemoteAssetImage } from '../../../design-system/image/remote-asset-image'
import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'
import { ProgressRing } from '../../../design-system/loader/progress-ring'
import { TaggedRichText } from '../../../design-system/text/tagged-rich-text'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { OpenAmountRouteArgs } from '../checkout/records'
import { GiftCardsDataModuleCopies } from '../gift-cards-copies'
import { useMarket } from '../market'
import { type AdditionalServiceModel, type BillServiceModel, isInterfaceKind } from '../records'
import type { TopUpPackages } from '../top-up-packages'
import styles from './featured-gift-card.module.css'
import { ProductChips } from './product-chips'
import { useGiftCardSummary } from './use-gift-card-summary'

interface Props {
  readonly brand: BillServiceModel
  readonly products: readonly AdditionalServiceModel[]
  readonly packages: TopUpPackages
}

/** Gift cards of a featured brand, which has its own texts and image. */
export function FeaturedGiftCard({ brand, products, packages }: Props) {
  const copy = useCopy(GiftCardsDataModuleCopies)
  const { page } = usePage()
  const { route } = useMarket()
  const buildSummary = useGiftCardSummary(brand)
  const { product: selected, select, isFetching, data } = packages
  const { header, footer, remoteAssetId } = brand.extraData ?? {}

  const openAmountProduct = brand.additionalServices?.find(({ interface: kind }) =>
    isInterfaceKind(kind, 'giftCardOpenAmount'),
  )
  const isOpenAmountSelected = openAmountProduct !== undefined && selected?.id === openAmountProduct.id
  const limits = isOpenAmountSelected ? data?.[0] : undefined

  // Opens the page for entering an amount as soon as the limits have loaded.
  const openAmountPage = useEffectEvent(() => {
    if (!limits) return
    packages.reset()
    page.open(route('bill_payments/open_amount'), {
      argument: new OpenAmountRouteArgs({ package: limits, summary: buildSummary(0, openAmountProduct) }),
      transition: 'right',
    })
  })
  useEffect(() => {
    if (limits) openAmountPage()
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
      <ProductChips title={copy.chooseAmount} products={products} selected={selected} onSelect={select} />
      {openAmountProduct && (
        <ListItem
          chevron={!(isOpenAmountSelected && isFetching)}
          trailing={isOpenAmountSelected && isFetching && <ProgressRing size={24} />}
          onPress={() => select(openAmountProduct)}
        >
          <ListItemText>{openAmountProduct.name}</ListItemText>
        </ListItem>
      )}
      {footer && <p className={styles.footer}>{footer.replaceAll('<br>', '\n')}</p>}
    </>
  )
}
