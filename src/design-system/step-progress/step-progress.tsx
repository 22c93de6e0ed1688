import styles from './step-progress.module.css'

/** A progress bar for the steps of a flow. */
export function StepProgress({ current, total }: { current: number; total: number }) {
  return (
    <div
      className={styles.track}
      role="progressbar"
      aria-valuenow={current}
      aria-valuemin={0}
      aria-valuemax={total}
      aria-label={`${current}/${total}`}
    >
      {current > 0 && <span className={styles.done} style={{ flexGrow: current }} />}
      {current < total && <span className={styles.rest} style={{ flexGrow: total - current }} />}
    </div>
  )
}
