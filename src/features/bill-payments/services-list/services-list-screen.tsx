import { useCallback } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { EmptyView } from '../../../design-system/empty/empty-view'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { PaginatedList } from '../../../screen-kit/paginated-list'
import { Screen } from '../../../screen-kit/screen/screen'
import { SearchField } from '../../../screen-kit/search-field'
import { usePaginatedQuery } from '../../../screen-kit/use-paginated-query'
import { useAnnounceResults, useSearch } from '../../../screen-kit/use-search'
import { BillPaymentsSearchServiceModuleCopies } from '../copies'
import { useMarket } from '../market'
import { loadNextPage } from '../numbered-pages'
import { BillDataRouteArgs, type BillServiceModel } from '../records'
import { RowsSkeleton } from '../rows-skeleton'
import { billerPages } from './billers'
import type { ServiceSearchRouteArgs } from './route-args'
import styles from './services-list-screen.module.css'

/** Searchable list of billers. */
export default function ServicesListScreen({ input }: { input: ServiceSearchRouteArgs }) {
  const copy = useCopy(BillPaymentsSearchServiceModuleCopies)
  const { page } = usePage()
  const market = useMarket()
  const { field, search } = useSearch()

  const searchPages = billerPages(
    market,
    search.id === 0 ? input.query : input.query.with({ filter: search.text, isTop: false }),
    15,
  )
  const billers = usePaginatedQuery({ ...searchPages, key: [...searchPages.key, search.id] })
  useAnnounceResults(search, billers)

  const { toSave } = input
  // Memoized, so that the rows don't re-render when the user types.
  const renderBiller = useCallback(
    (biller: BillServiceModel) => (
      <ServiceRow
        biller={biller}
        lines={market.maxListedBillerLines}
        onPress={() =>
          page.open(market.route('bill_payments/data'), {
            argument: new BillDataRouteArgs({ biller, kind: toSave ? 'purchaseNewBillToSave' : 'purchaseNewBill' }),
            transition: 'right',
          })
        }
      />
    ),
    [page, market, toSave],
  )

  return (
    <Screen
      fullWidth
      {...(input.query.category
        ? { title: input.title, subtitle: copy.subtitle, shrinking: true }
        : { title: copy.title, compact: true, pinned: true })}
      onEndReached={loadNextPage(billers)}
    >
      <div className={styles.search}>
        <SearchField placeholder={input.searchLabel} field={field} />
      </div>
      <PaginatedList
        query={billers}
        renderItem={renderBiller}
        loading={<RowsSkeleton count={15} />}
        empty={<EmptyView title={copy.emptyTitle} text={copy.emptyMessage} />}
        errorTexts={{ title: copy.errorTitle, subtitle: copy.errorMessage, retry: copy.retry }}
      />
    </Screen>
  )
}

const ServiceRow = ({ biller, lines, onPress }: { biller: BillServiceModel; lines?: number; onPress: () => void }) => (
  <ListItem chevron leading={<CachedUrlImage url={biller.iconUrl} width={32} height={32} />} onPress={onPress}>
    <ListItemText font="var(--text14Bold)" maxLines={lines}>
      {biller.title}
    </ListItemText>
    <ListItemText kind="lineTwo">{biller.subtitle}</ListItemText>
  </ListItem>
)
