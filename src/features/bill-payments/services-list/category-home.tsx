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
  /** Shown above the list. */
  readonly heading: string
  readonly subheading?: string
  readonly query: ServiceSearchState
  readonly onSelect: (biller: BillServiceModel) => void
}

/** Home page with the billers of a single category, such as gift card brands or mobile operators. */
export function CategoryHome({ title, description, heading, subheading, query, onSelect }: Props) {
  const market = useMarket()
  // The billers appear only after the configuration has loaded, because the next page needs it.
  const config = useRemoteConfig()
  const billers = usePaginatedQuery(config.data && billerPages(market, query, 10))

  // While more rows load because the user has scrolled, taps are ignored. The rows could move, and the user would open the wrong biller.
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
