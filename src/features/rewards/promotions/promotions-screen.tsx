import { useState } from 'react'
import { SkeletonListItem } from '../../../design-system/list-item/list-item'
import type { IdNumber } from '../../../records'
import { PagedList } from '../../../screen-kit/paged-list'
import { Screen } from '../../../screen-kit/screen/screen'
import { useBackend } from '../../../screen-kit/use-backend'
import { usePages } from '../../../screen-kit/use-pages'
import { EmptyList } from '../empty-list'
import { OffersView } from '../offers-view'
import { PromotionBanners } from './promotion-banners'
import { PromotionRow } from './promotion-row'
import { PromotionSheet } from './promotion-sheet'
import styles from './promotions-screen.module.css'
import type { PromotionsBannerResponse } from './records'
import { promotions, promotionsBanner } from './requests'

/** All promotions. Each opens in a sheet: at once, where the page was opened for it. */
export default function PromotionsScreen({ input: opened }: { input: IdNumber | undefined }) {
  return (
    <OffersView of={useBackend(promotionsBanner())}>
      {({ title, banners }) => <Promotions title={title} banners={banners} opened={opened} />}
    </OffersView>
  )
}

interface Props extends Pick<PromotionsBannerResponse, 'title' | 'banners'> {
  readonly opened: IdNumber | undefined
}

function Promotions({ title, banners, opened }: Props) {
  const pages = usePages(promotions)
  const [shown, show] = useState(opened)

  return (
    <Screen wide title={title} onEnd={pages.atEnd}>
      {banners.length > 0 && <PromotionBanners banners={banners} onOpen={show} />}
      <PagedList
        className={styles.promotions}
        pages={pages}
        row={promotion => <PromotionRow promotion={promotion} onPress={() => show(promotion.id)} />}
        loading={<SkeletonListItem count={10} leading lines={3} />}
        empty={banners.length === 0 && <EmptyList icon="promotion" />}
        loadingMore={<SkeletonListItem leading lines={3} />}
      />
      <PromotionSheet id={shown} onClose={() => show(undefined)} />
    </Screen>
  )
}
