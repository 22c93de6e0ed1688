import styles from './step-progress.module.css'

/** A progress bar for the steps of a flow. Hidden from screen readers, which read the counter next to it. */
export function StepProgress({ current, total }: { current: number; total: number }) {
  return (
    <div className={styles.track} aria-hidden="true">
      {current > 0 && <span className={styles.done} style={{ flexGrow: current }} />}
      {current < total && <span className={styles.rest} style={{ flexGrow: total - current }} />}
    </div>
  )
}
