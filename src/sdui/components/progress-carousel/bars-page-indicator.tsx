import styles from './progress-carousel-widget.module.css'

/** Shows the position of the current page, with one bar per page. */
export const BarsPageIndicator = ({ current, count }: { current: number; count: number }) => (
  <div className={styles.bars} role="img" aria-label={`Tab ${current + 1} of ${count}`}>
    {Array.from(Array(count).keys(), page => (
      <span key={page} data-current={page === current || undefined} />
    ))}
  </div>
)
