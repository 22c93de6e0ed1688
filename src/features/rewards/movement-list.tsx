import { EmptyView } from '../../design-system/empty/empty-view'
import { SkeletonListItem } from '../../design-system/list-item/list-item'
import { usePage } from '../../screen-kit/navigation/use-page'
import { PaginatedList } from '../../screen-kit/paginated-list'
import type { PaginatedQueryResult } from '../../screen-kit/use-paginated-query'
import { useEdition } from './edition'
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
  /** The movements are those that hold what the user searches for. */
  readonly isSearch?: boolean
  readonly getNotes?: (movement: RewardsMovement) => readonly MovementNote[]
  /** Which of them show their value alone. */
  readonly hidesStatus?: (movement: RewardsMovement) => boolean
  /** Runs before a movement's own page opens. */
  readonly onOpen?: () => void
}

/** Movements of cashback, each of which leads to its own page. */
export function MovementList({
  query: pages,
  texts,
  isSearch = false,
  getNotes: notesOf,
  hidesStatus: isPlain,
  onOpen,
}: Props) {
  const { page } = usePage()
  const edition = useEdition()
  const open = (movement: RewardsMovement) => {
    onOpen?.()
    page.open(edition.pages.movement, { argument: movement, transition: 'right' })
  }

  return (
    <PaginatedList
      query={pages}
      renderItem={movement => (
        <MovementRow
          movement={movement}
          notes={notesOf?.(movement)}
          hidesStatus={isPlain?.(movement)}
          onPress={() => open(movement)}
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
