import { useCopy } from '../../../copies/use-copy'
import { ProgressTrack } from '../../../design-system/slider/progress-track'
import { HomeLimitCopies } from '../copies'
import type { LimitStatus } from './cashback-limit'
import styles from './limit-warning.module.css'

/** Warns users who have reached the maximum amount of cashback, or are close to it. Renders nothing for all others. */
export const LimitWarning = ({ limit }: { limit: LimitStatus }) => (
  <div className={styles.container} data-open={limit !== undefined || undefined}>
    {limit && <Warning limit={limit} />}
  </div>
)

function Warning({ limit }: { limit: NonNullable<LimitStatus> }) {
  const copy = useCopy(HomeLimitCopies)
  const [text, textColor, barColor, progress] =
    limit === 'reached'
      ? [copy.reachedLimit, 'var(--errorText)', 'var(--fixedError)', 100]
      : [copy.reachingLimit, 'var(--warningText)', 'var(--foundationWarning)', limit.cashbackLimitProgress]
  return (
    <div className={styles.warning} style={{ color: textColor }}>
      <ProgressTrack value={progress} label={text} color={barColor} />
      <p>{text}</p>
    </div>
  )
}
