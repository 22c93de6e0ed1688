import { useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'
import { SelectableListItem } from '../../../design-system/list-item/selectable-list-item'
import { ProgressRing } from '../../../design-system/loader/progress-ring'
import { shortAmount } from '../../../design-system/money/amount-formatter'
import { InlineErrorMessage } from '../../../screen-kit/inline-error-message'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { Total } from '../checkout/total'
import { ChoiceChips } from '../choice-chips'
import { GiftCardsDataModuleCopies } from '../gift-cards-copies'
import { useMarket } from '../market'
import { RadioSection } from '../radio-section'
import { type BillServiceModel, isInterfaceKind } from '../records'
import { useTopUpPackages } from '../top-up-packages'
import { FeaturedGiftCard } from './featured-gift-card'
import styles from './fixed-amount-gift-card.module.css'
import { ProductChips } from './product-chips'
import { useGiftCardSummary } from './use-gift-card-summary'

/** Page on which the user selects a gift card with a fixed amount. */
export function FixedAmountGiftCard({ brand }: { brand: BillServiceModel }) {
  const copy = useCopy(GiftCardsDataModuleCopies)
  const { page, country } = usePage()
  const { route } = useMarket()
  const buildSummary = useGiftCardSummary(brand)
  const packages = useTopUpPackages()
  const [selectedAmount, setSelectedAmount] = useState<number>()

  const { product, select, isFetching, isError, refetch } = packages
  const hasOpenAmount = product !== undefined && isInterfaceKind(product.interface, 'giftCardOpenAmount')
  const amount = selectedAmount ?? (hasOpenAmount ? 0 : (packages.data?.[0]?.amount ?? 0))
  const products =
    brand.additionalServices?.filter(({ interface: kind }) => !isInterfaceKind(kind, 'giftCardOpenAmount')) ?? []

  return (
    <Screen
      shrinking
      fullWidth
      title={copy.title}
      subtitle={copy.subtitle}
      footer={
        <>
          {isError && !isFetching && <InlineErrorMessage retry={refetch} />}
          {isFetching && !hasOpenAmount ? (
            <div className={styles.loading}>
              <ProgressRing size={40} />
            </div>
          ) : (
            <>
              {product && amount > 0 && <Total label={copy.cardAmount}>{shortAmount(amount, country.currency)}</Total>}
              <DsButton
                disabled={!(amount > 0)}
                onPress={() =>
                  page.open(route('bill_payments/payment_summary'), {
                    argument: buildSummary(amount, product),
                    transition: 'right',
                  })
                }
              >
                {copy.continueButton}
              </DsButton>
            </>
          )}
        </>
      }
    >
      <ListItem
        chevron
        size="large"
        leading={<CachedUrlImage url={brand.iconUrl} width={48} height={48} />}
        onPress={() => page.close()}
      >
        <ListItemText font="var(--text12Regular)">{copy.trade}</ListItemText>
        <ListItemText font="var(--text14Bold)">{brand.name}</ListItemText>
      </ListItem>
      {isInterfaceKind(brand.userInterface, 'giftCardGooglePlay') ? (
        <FeaturedGiftCard brand={brand} products={products} packages={packages} />
      ) : brand.amounts?.length ? (
        <ChoiceChips
          title={copy.chooseAmount}
          options={brand.amounts}
          getLabel={amount => shortAmount(amount, country.currency)}
          isSelected={amount => amount === selectedAmount}
          onSelect={setSelectedAmount}
        />
      ) : isInterfaceKind(brand.userInterface, 'rechargeFixedAmount') ? (
        <ProductChips title={copy.chooseOption} products={products} selected={product} onSelect={select} />
      ) : (
        <RadioSection title={copy.chooseOption}>
          {products.map(option => (
            <SelectableListItem
              key={option.id}
              name="product"
              checked={option.id === product?.id}
              onSelect={() => select(option)}
            >
              <ListItemText>{option.name}</ListItemText>
            </SelectableListItem>
          ))}
        </RadioSection>
      )}
    </Screen>
  )
}
