import { type Key, memo, type ReactNode } from 'react'
import { ProgressRing } from '../design-system/loader/progress-ring'
import { loadInPlace } from '../design-system/press/tap-tracker'
import type { PressHandler } from '../design-system/press/use-press'
import { equals } from '../records'
import { type ErrorTexts, InlineErrorMessage } from './inline-error-message'
import styles from './paginated-list.module.css'
import type { PaginatedQueryResult } from './use-paginated-query'

interface Props<Item> {
  readonly query: PaginatedQueryResult<unknown, Item>
  /** In long lists, pass a stable function, so that the items don't re-render when more are loaded. */
  readonly renderItem: (item: Item) => ReactNode
  /** Default: the index, because new items are only added at the end. */
  readonly keyExtractor?: (item: Item, index: number) => Key
  readonly loading: ReactNode
  readonly errorTexts?: ErrorTexts
  readonly empty?: ReactNode
  /** Shown below the items while the next page loads. Default: a progress ring. */
  readonly loadingMore?: ReactNode
  /** Renders a button below the items if there are more pages, for lists without infinite scrolling. */
  readonly renderLoadMoreButton?: (loadMore: PressHandler) => ReactNode
  readonly afterLastItem?: ReactNode
  /** Styles the `<ul>`, for example as a grid. */
  readonly className?: string
}

/** Renders a list that is loaded page by page. If a later page fails, the loaded items stay visible above a retry button. */
export function PaginatedList<Item>({
  query,
  renderItem,
  keyExtractor = (_, index) => index,
  loading,
  errorTexts,
  empty,
  loadingMore = <LoadingMore />,
  renderLoadMoreButton,
  afterLastItem,
  className,
}: Props<Item>) {
  if (query.status === 'loading') return loading
  if (query.status === 'failed') return <InlineErrorMessage texts={errorTexts} retry={query.reset} />
  if (query.items.length === 0 && empty) return empty

  return (
    <>
      <ul className={className}>
        {Array.from(itemsByKey(query.items, keyExtractor), ([key, item]) => (
          <li key={key}>
            <MemoizedItem item={item} renderItem={renderItem} />
          </li>
        ))}
      </ul>
      {query.status === 'loadingMore' && !query.isRetrying && loadingMore}
      {/* Stays visible during a retry, so that the list doesn't jump. */}
      {(query.status === 'failedMore' || query.isRetrying) && (
        <InlineErrorMessage texts={errorTexts} retry={query.loadMore} retrying={query.isRetrying} />
      )}
      {query.status === 'loaded' &&
        (query.isComplete ? afterLastItem : renderLoadMoreButton?.(() => loadInPlace(query.loadMore)))}
    </>
  )
}

/**
 * Returns a map from unique React keys to items. Removes duplicates, which occur if items are added between two page requests.
 * Different items with the same key are kept.
 */
function itemsByKey<Item>(items: readonly Item[], keyExtractor: (item: Item, index: number) => Key) {
  const result = new Map<Key, Item>()
  for (const [index, item] of items.entries()) {
    let key = keyExtractor(item, index)
    while (result.has(key) && !equals(result.get(key), item)) key = `${key}+`
    if (!result.has(key)) result.set(key, item)
  }
  return result
}

function ListItem<Item>({ item, renderItem }: { item: Item; renderItem: (item: Item) => ReactNode }) {
  return renderItem(item)
}
const MemoizedItem = memo(ListItem) as typeof ListItem // `memo` drops the type parameter

const LoadingMore = () => (
  <div className={styles.loadingMore}>
    <ProgressRing size={36} />
  </div>
)
