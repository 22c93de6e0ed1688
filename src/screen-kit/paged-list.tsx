import type { ReactNode } from 'react'
import { useCopy } from '../copies/use-copy'
import { DsButton } from '../design-system/button/ds-button'
import { ProgressRing } from '../design-system/loader/progress-ring'
import type { Press } from '../design-system/press/use-press'
import { FailureCopies } from './copies'
import styles from './paged-list.module.css'
import type { LoadedPages } from './use-pages'

interface Props<Item> {
  readonly pages: LoadedPages<unknown, Item>
  readonly row: (item: Item) => ReactNode
  readonly keyOf: (item: Item) => string | number
  /** In place of the first rows. */
  readonly loading: ReactNode
  /** In place of the first rows when they don't come. By default, a line that says so with a retry. */
  readonly failed?: ReactNode
  readonly empty?: ReactNode
  /** After the rows while there are more: a button, for lists that don't load by scrolling. */
  readonly more?: ReactNode
  /** After the last row. */
  readonly end?: ReactNode
  /** Lays the rows out, where they don't simply follow each other. */
  readonly className?: string
}

/** A list that loads page by page. Its rows stay when a later page fails, and that page can be asked for again. */
export function PagedList<Item>({ pages, row, keyOf, loading, failed, empty, more, end, className }: Props<Item>) {
  if (pages.status === 'loading') return loading
  if (pages.status === 'failed') return failed ?? <FailureLine retry={pages.reload} />
  if (pages.items.length === 0 && empty) return empty

  return (
    <>
      <ul className={className}>
        {pages.items.map(item => (
          <li key={keyOf(item)}>{row(item)}</li>
        ))}
      </ul>
      {pages.status === 'loadingMore' && (
        <div className={styles.loadingMore}>
          <ProgressRing size={36} />
        </div>
      )}
      {pages.status === 'failedMore' && <FailureLine retry={pages.more} />}
      {pages.status === 'loaded' && (pages.isLast ? end : more)}
    </>
  )
}

/** A failure in the middle of a page that otherwise stands. */
export function FailureLine({ retry }: { retry: Press }) {
  const copy = useCopy(FailureCopies)
  return (
    <div className={styles.failure} role="alert">
      <p>{copy.subtitle}</p>
      <DsButton variant="secondary" size="small" icon="reload" onPress={retry}>
        {copy.retry}
      </DsButton>
    </div>
  )
}
