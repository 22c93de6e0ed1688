import { useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { IconTile } from '../../../design-system/icon-tile/icon-tile'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { RemoteAssetImage } from '../../../design-system/image/remote-asset-image'
import { SheetContainer } from '../../../design-system/sheet/sheet-container'
import { get } from '../../../host-bridge/backend-request'
import { refetchOnReturn } from '../../../host-bridge/device'
import { sendToHost } from '../../../host-bridge/host-messages'
import type { SentMessageId } from '../../../host-bridge/sent-message-ids'
import { array, type NumericId, nested } from '../../../records'
import { AsyncView, ShiftGuard } from '../../../screen-kit/async-view'
import { useBackendQuery } from '../../../screen-kit/use-backend-query'
import { BillPaymentsHomeModuleCopies } from '../copies'
import { type BillsMarket, useMarket } from '../market'
import { BillCategoryModel } from '../records'
import styles from './categories-section.module.css'
import type { BillPaymentsHomeState } from './home-state'
import { ServiceSearchEntry } from './service-search-entry'

interface Props {
  readonly homeState: BillPaymentsHomeState
  readonly onSearch: () => void
  readonly onCategory: (category: BillCategoryModel) => void
}

const categoriesOf = ({ api }: BillsMarket) =>
  get(api, 'bill-payments/api/v1/devices/categories?use_wallet=true', array(nested(BillCategoryModel)))

/** The first categories of billers, and a button that shows all. */
export const CategoriesSection = (props: Props) => (
  <AsyncView
    query={useBackendQuery(categoriesOf(useMarket()))}
    loading={<CategoriesSkeleton />}
    renderError={() => null}
  >
    {categories => categories.length > 0 && <Categories categories={categories} {...props} />}
  </AsyncView>
)

function Categories({
  categories,
  homeState,
  onSearch,
  onCategory,
}: Props & { categories: readonly BillCategoryModel[] }) {
  const copy = useCopy(BillPaymentsHomeModuleCopies)
  const [showsAll, setShowsAll] = useState(false)
  const { rechargesCategoryEnabled } = homeState
  const [hadRechargeTile] = useState(rechargesCategoryEnabled)

  const openCategory = (category: BillCategoryModel) => {
    setShowsAll(false)
    const messageId = hostScreenMessages.get(category.id)
    return messageId ? openHostScreen(messageId) : onCategory(category)
  }
  const recharge = rechargesCategoryEnabled && (
    <CategoryTile
      title={copy.rechargePhoneCategory}
      assetKey="ZELPY-BILL-PAYMENTS-CATEGORY-PHONE"
      onPress={() => openHostScreen('goToPhoneRecharge')}
    />
  )
  const renderCategory = (category: BillCategoryModel) => (
    <CategoryTile
      key={category.id}
      title={category.name}
      imageUrl={category.iconUrl}
      assetKey={category.remoteAssetId}
      onPress={homeState.isOpen ? () => openCategory(category) : undefined}
    />
  )
  const [first, second, third] = categories.map(renderCategory)

  return (
    <>
      <ShiftGuard collapsed={!recharge}>
        <div className={styles.row}>
          {/* If the configuration disables top-ups later, the third category replaces them, so that no other tile moves. */}
          {hadRechargeTile ? recharge || third || <div /> : first}
          {hadRechargeTile ? first : second}
          {hadRechargeTile ? second : third}
          <CategoryTile
            title={copy.seeMoreCategory}
            assetKey="ZELPY-BILL-PAYMENTS-CATEGORY-MORE"
            onPress={homeState.isOpen ? () => setShowsAll(true) : undefined}
          />
        </div>
      </ShiftGuard>
      <SheetContainer
        floating
        open={showsAll}
        onClose={() => setShowsAll(false)}
        title={copy.availableCategories}
        horizontalPadding={16}
      >
        <ServiceSearchEntry
          onPress={() => {
            setShowsAll(false)
            onSearch()
          }}
        />
        <div className={styles.grid}>
          {recharge}
          {categories.map(renderCategory)}
        </div>
      </SheetContainer>
    </>
  )
}

/** Maps category IDs to the message that opens a native screen of the host. */
const hostScreenMessages = new Map<NumericId, SentMessageId>([
  [1, 'goToPhoneRecharge'],
  [11, 'goToGiftCard'],
])
const openHostScreen = (message: SentMessageId) => refetchOnReturn(sendToHost(message))

interface TileProps {
  readonly title: string
  readonly imageUrl?: string
  /** Key of an illustration that is shown instead of `imageUrl`. */
  readonly assetKey: string | undefined
  readonly onPress: (() => unknown) | undefined
}

const CategoryTile = ({ title, imageUrl = '', assetKey, onPress }: TileProps) => (
  <div className={styles.cell}>
    <IconTile
      imageBackgroundColor="transparent"
      onPress={onPress}
      image={
        assetKey ? (
          <RemoteAssetImage assetKey={assetKey} width={40} height={40} />
        ) : (
          <CachedUrlImage url={imageUrl} width={40} height={40} />
        )
      }
    >
      {title}
    </IconTile>
  </div>
)

const CategoriesSkeleton = () => (
  <div className={styles.row}>
    {[0, 1, 2, 3].map(index => (
      <IconTile key={index} skeleton image={null}>
        {null}
      </IconTile>
    ))}
  </div>
)
