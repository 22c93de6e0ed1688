import { useCallback } from 'react'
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
  /** True if the list shows search results. */
  readonly isSearch?: boolean
  readonly getNotes?: (movement: RewardsMovement) => readonly MovementNote[]
  /** Returns true to hide the status of a movement. */
  readonly shouldHideStatus?: (movement: RewardsMovement) => boolean
  /** Called when the user opens the details of a movement. */
  readonly onOpen?: () => void
}

/** Lists earned and redeemed cashback. */
export function MovementList({ query, texts, isSearch = false, getNotes, shouldHideStatus, onOpen }: Props) {
  const { page } = usePage()
  const market = useMarket()
  const renderMovement = useCallback(
    (movement: RewardsMovement) => (
      <MovementRow
        movement={movement}
        notes={getNotes?.(movement)}
        hideStatus={shouldHideStatus?.(movement)}
        onPress={() => {
          onOpen?.()
          page.open(market.pages.movement, { argument: movement, transition: 'right' })
        }}
      />
    ),
    [page, market, getNotes, shouldHideStatus, onOpen],
  )

  return (
    <PaginatedList
      query={query}
      renderItem={renderMovement}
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
