import { type Key, memo, type ReactNode } from 'react'
import { ProgressRing } from '../design-system/loader/progress-ring'
import { FailureLine, type FailureTexts } from './failure-line'
import styles from './paged-list.module.css'
import type { LoadedPages } from './use-pages'

interface Props<Item> {
  readonly pages: LoadedPages<unknown, Item>
  /** While it stays the same function, rows that are there aren't drawn again when others follow. */
  readonly row: (item: Item) => ReactNode
  /**
   * By default, the row's place: rows only ever follow. Where new ones come first, a later page repeats some that are there: those are
   * shown once.
   */
  readonly keyOf?: (item: Item) => Key
  /** In place of the first rows. */
  readonly loading: ReactNode
  /** What stands with a retry where rows don't come, if the list has words of its own. */
  readonly failure?: FailureTexts
  readonly empty?: ReactNode
  /** Below the rows while the next ones load. By default, a ring. */
  readonly loadingMore?: ReactNode
  /** After the rows while there are more: a button, for lists that don't load by scrolling. */
  readonly more?: ReactNode
  /** After the last row. */
  readonly end?: ReactNode
  /** Lays the rows out, where they don't simply follow each other. */
  readonly className?: string
}

/** A list that loads page by page. Its rows stay when a later page fails, and that page can be asked for again. */
export function PagedList<Item>({ pages, row, keyOf, loading, failure, className, ...beside }: Props<Item>) {
  const { empty, loadingMore = <LoadingMore />, more, end } = beside
  if (pages.status === 'loading') return loading
  if (pages.status === 'failed') return <FailureLine texts={failure} retry={pages.reload} />
  if (pages.items.length === 0 && empty) return empty
  const items = keyOf ? [...new Map(pages.items.map(item => [keyOf(item), item])).values()] : pages.items

  return (
    <>
      <ul className={className}>
        {items.map((item, index) => (
          <li key={keyOf ? keyOf(item) : index}>
            <Row item={item} row={row} />
          </li>
        ))}
      </ul>
      {pages.status === 'loadingMore' && !pages.isRetrying && loadingMore}
      {/* It stands still while the page is asked for again: scrolling to its button does that, too. */}
      {(pages.status === 'failedMore' || pages.isRetrying) && (
        <FailureLine texts={failure} retry={pages.more} retrying={pages.isRetrying} />
      )}
      {pages.status === 'loaded' && (pages.isLast ? end : more)}
    </>
  )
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
