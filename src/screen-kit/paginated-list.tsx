import { type Key, memo, type ReactNode } from 'react'
import { ProgressRing } from '../design-system/loader/progress-ring'
import { equals } from '../records'
import { type ErrorTexts, InlineErrorMessage } from './inline-error-message'
import styles from './paginated-list.module.css'
import type { PaginatedQueryResult } from './use-paginated-query'

interface Props<Item> {
  readonly query: PaginatedQueryResult<unknown, Item>
  /** While it stays the same function, rows that are there aren't drawn again when others follow. */
  readonly renderItem: (item: Item) => ReactNode
  /** By default, the row's place: rows only ever follow. */
  readonly keyExtractor?: (item: Item, place: number) => Key
  /** In place of the first rows. */
  readonly loading: ReactNode
  /** What stands with a retry where rows don't come, if the list has words of its own. */
  readonly errorTexts?: ErrorTexts
  readonly empty?: ReactNode
  /** Below the rows while the next ones load. By default, a ring. */
  readonly loadingMore?: ReactNode
  /** After the rows while there are more: a button, for lists that don't load by scrolling. */
  readonly loadMoreButton?: ReactNode
  /** After the last row. */
  readonly afterLastItem?: ReactNode
  /** Lays the rows out, where they don't simply follow each other. */
  readonly className?: string
}

/** A list that loads page by page. Its rows stay when a later page fails, and that page can be asked for again. */
export function PaginatedList<Item>({
  query,
  renderItem,
  keyExtractor = byPlace,
  loading,
  errorTexts,
  className,
  ...beside
}: Props<Item>) {
  const { empty, loadingMore = <LoadingMore />, loadMoreButton, afterLastItem } = beside
  if (query.status === 'loading') return loading
  if (query.status === 'failed') return <InlineErrorMessage texts={errorTexts} retry={query.reset} />
  if (query.items.length === 0 && empty) return empty

  return (
    <>
      <ul className={className}>
        {Array.from(rowsByKey(query.items, keyExtractor), ([key, item]) => (
          <li key={key}>
            <Row item={item} row={renderItem} />
          </li>
        ))}
      </ul>
      {query.status === 'loadingMore' && !query.isRetrying && loadingMore}
      {/* It stands still while the page is asked for again: scrolling to its button does that, too. */}
      {(query.status === 'failedMore' || query.isRetrying) && (
        <InlineErrorMessage texts={errorTexts} retry={query.loadMore} retrying={query.isRetrying} />
      )}
      {query.status === 'loaded' && (query.isLast ? afterLastItem : loadMoreButton)}
    </>
  )
}

const byPlace = (_: unknown, place: number) => place

/**
 * Where new rows come first, a later page repeats some that are there: those are shown once. Others may share an id, such as a payment
 * and its fee.
 */
function rowsByKey<Item>(items: readonly Item[], keyOf: (item: Item, place: number) => Key) {
  const rows = new Map<Key, Item>()
  for (const [place, item] of items.entries()) {
    let key = keyOf(item, place)
    while (rows.has(key) && !equals(rows.get(key), item)) key = `${key}+`
    if (!rows.has(key)) rows.set(key, item)
  }
  return rows
}

function DrawnRow<Item>({ item, row }: { item: Item; row: (item: Item) => ReactNode }) {
  return row(item)
}
const Row = memo(DrawnRow) as typeof DrawnRow // which keeps its type parameter

const LoadingMore = () => (
  <div className={styles.loadingMore}>
    <ProgressRing size={36} />
  </div>
)
