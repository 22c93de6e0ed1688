import { useCallback, useState } from 'react'
import { SkeletonListItem } from '../../../design-system/list-item/list-item'
import type { NumericId } from '../../../records'
import { PaginatedList } from '../../../screen-kit/paginated-list'
import { Screen } from '../../../screen-kit/screen/screen'
import { useBackendQuery } from '../../../screen-kit/use-backend-query'
import { usePaginatedQuery } from '../../../screen-kit/use-paginated-query'
import { EmptyList } from '../empty-list'
import { OffersView } from '../offers-view'
import { PromotionBanners } from './promotion-banners'
import { PromotionRow } from './promotion-row'
import { PromotionSheet } from './promotion-sheet'
import styles from './promotions-screen.module.css'
import type { PromotionItem, PromotionsBannerResponse } from './records'
import { promotions, promotionsBanner } from './requests'

/** Lists all promotions. If `initialId` is set, the page first shows the details of that promotion. */
export default function PromotionsScreen({ input: initialId }: { input: NumericId | undefined }) {
  return (
    <OffersView query={useBackendQuery(promotionsBanner())}>
      {({ title, banners }) => <Promotions title={title} banners={banners} initialId={initialId} />}
    </OffersView>
  )
}

interface Props extends Pick<PromotionsBannerResponse, 'title' | 'banners'> {
  readonly initialId: NumericId | undefined
}

function Promotions({ title, banners, initialId }: Props) {
  const query = usePaginatedQuery(promotions)
  const [selectedId, setSelectedId] = useState(initialId)
  const renderPromotion = useCallback(
    (promotion: PromotionItem) => <PromotionRow promotion={promotion} onPress={() => setSelectedId(promotion.id)} />,
    [],
  )

  return (
    <Screen fullWidth title={title} onEndReached={query.onEndReached}>
      {banners.length > 0 && <PromotionBanners banners={banners} onOpen={setSelectedId} />}
      <PaginatedList
        className={styles.promotions}
        query={query}
        renderItem={renderPromotion}
        loading={<SkeletonListItem count={10} leading lines={3} />}
        empty={banners.length === 0 && <EmptyList icon="promotion" />}
        loadingMore={<SkeletonListItem leading lines={3} />}
      />
      <PromotionSheet id={selectedId} onClose={() => setSelectedId(undefined)} />
    </Screen>
  )
}
