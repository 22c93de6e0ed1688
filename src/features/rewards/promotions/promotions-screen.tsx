import { useState } from 'react'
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
import type { PromotionsBannerResponse } from './records'
import { promotions, promotionsBanner } from './requests'

/** All promotions. Each opens in a sheet: at once, where the page was opened for it. */
export default function PromotionsScreen({ input: opened }: { input: NumericId | undefined }) {
  return (
    <OffersView query={useBackendQuery(promotionsBanner())}>
      {({ title, banners }) => <Promotions title={title} banners={banners} initialId={opened} />}
    </OffersView>
  )
}

interface Props extends Pick<PromotionsBannerResponse, 'title' | 'banners'> {
  readonly initialId: NumericId | undefined
}

function Promotions({ title, banners, initialId: opened }: Props) {
  const pages = usePaginatedQuery(promotions)
  const [shown, show] = useState(opened)

  return (
    <Screen fullWidth title={title} onEndReached={pages.onEndReached}>
      {banners.length > 0 && <PromotionBanners banners={banners} onOpen={show} />}
      <PaginatedList
        className={styles.promotions}
        query={pages}
        renderItem={promotion => <PromotionRow promotion={promotion} onPress={() => show(promotion.id)} />}
        loading={<SkeletonListItem count={10} leading lines={3} />}
        empty={banners.length === 0 && <EmptyList icon="promotion" />}
        loadingMore={<SkeletonListItem leading lines={3} />}
      />
      <PromotionSheet id={shown} onClose={() => show(undefined)} />
    </Screen>
  )
}
