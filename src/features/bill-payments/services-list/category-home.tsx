import { useRef } from 'react'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'
import { InlineErrorMessage } from '../../../screen-kit/inline-error-message'
import { PaginatedList } from '../../../screen-kit/paginated-list'
import { Screen } from '../../../screen-kit/screen/screen'
import { usePaginatedQuery } from '../../../screen-kit/use-paginated-query'
import { useMarket } from '../market'
import type { BillServiceModel } from '../records'
import { useRemoteConfig } from '../remote-config'
import { RowsSkeleton } from '../rows-skeleton'
import { billerPages, type ServiceSearchState } from './billers'
import styles from './category-home.module.css'

interface Props {
  readonly title: string
  readonly description?: string
  readonly heading: string
  readonly subheading?: string
  readonly query: ServiceSearchState
  readonly onSelect: (biller: BillServiceModel) => void
}

/** Home page of a single category, such as gift cards or phone top-ups. */
export function CategoryHome({ title, description, heading, subheading, query, onSelect }: Props) {
  const market = useMarket()
  // Loads before the billers, because the next page needs the configuration.
  const config = useRemoteConfig()
  const billers = usePaginatedQuery(config.data && billerPages(market, query, 10))

  // Ignore taps while more rows load, because the rows could move under the user's finger.
  const loadsAfterScrolling = useRef(false)
  const mayMoveRows = () => billers.status === 'loadingMore' && loadsAfterScrolling.current

  return (
    <Screen
      shrinking
      fullWidth
      title={title}
      subtitle={description}
      onEndReached={byScrolling => {
        if (billers.status === 'loaded') loadsAfterScrolling.current = byScrolling
        billers.onEndReached(false)
      }}
    >
      <header className={styles.heading}>
        <h2>{heading}</h2>
        {subheading && <p>{subheading}</p>}
      </header>
      {!config.data && config.isError && !config.isFetching ? (
        <InlineErrorMessage retry={config.refetch} />
      ) : (
        <PaginatedList
          query={billers}
          loading={<RowsSkeleton count={10} />}
          renderItem={biller => <BillerRow biller={biller} onPress={() => !mayMoveRows() && onSelect(biller)} />}
        />
      )}
    </Screen>
  )
}

const BillerRow = ({ biller, onPress }: { biller: BillServiceModel; onPress: () => void }) => (
  <ListItem chevron leading={<CachedUrlImage url={biller.iconUrl} width={32} height={32} />} onPress={onPress}>
    <ListItemText maxLines={1}>{biller.title}</ListItemText>
  </ListItem>
)
