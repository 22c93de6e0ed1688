import { EmptyView } from '../../design-system/empty/empty-view'
import { SkeletonListItem } from '../../design-system/list-item/list-item'
import { usePage } from '../../screen-kit/navigation/use-page'
import { PaginatedList } from '../../screen-kit/paginated-list'
import type { PaginatedQueryResult } from '../../screen-kit/use-paginated-query'
import { useMarket } from './market'
import { type MovementNote, MovementRow } from './movement-row'
import type { RewardsMovement } from './records'

interface Texts {
  readonly emptyTitle: string
  readonly emptyDescription: string
  readonly searchEmptyTitle: string
  readonly searchEmptyDescription: string
  readonly errorTitle: string
  readonly errorDescription: string
  readonly errorRetryButton: string
}

interface Props {
  readonly query: PaginatedQueryResult<unknown, RewardsMovement>
  readonly texts: Texts
  /** True if the list shows search results. An empty list then has a different text. */
  readonly isSearch?: boolean
  readonly getNotes?: (movement: RewardsMovement) => readonly MovementNote[]
  /** Returns true for movements whose status isn't shown. */
  readonly shouldHideStatus?: (movement: RewardsMovement) => boolean
  /** Called when the user opens the details of a movement. */
  readonly onOpen?: () => void
}

/** A list of cashback movements. The user can press one to open its details. */
export function MovementList({
  query,
  texts,
  isSearch = false,
  getNotes,
  shouldHideStatus: hidesStatus,
  onOpen,
}: Props) {
  const { page } = usePage()
  const market = useMarket()
  const openDetails = (movement: RewardsMovement) => {
    onOpen?.()
    page.open(market.pages.movement, { argument: movement, transition: 'right' })
  }

  return (
    <PaginatedList
      query={query}
      renderItem={movement => (
        <MovementRow
          movement={movement}
          notes={getNotes?.(movement)}
          hideStatus={hidesStatus?.(movement)}
          onPress={() => openDetails(movement)}
        />
      )}
      loading={<SkeletonListItem count={10} leading />}
      loadingMore={<SkeletonListItem leading />}
      errorTexts={{ title: texts.errorTitle, subtitle: texts.errorDescription, retry: texts.errorRetryButton }}
      empty={
        isSearch ? (
          <EmptyView icon="orderAgain" title={texts.searchEmptyTitle} text={texts.searchEmptyDescription} />
        ) : (
          <EmptyView icon="rock" title={texts.emptyTitle} text={texts.emptyDescription} />
        )
      }
    />
  )
}
