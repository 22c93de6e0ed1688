import { useCopy } from '../../../copies/use-copy'
import { ProgressTrack } from '../../../design-system/slider/progress-track'
import { HomeLimitCopies } from '../copies'
import type { CashbackLimits } from './cashback-limit'
import styles from './limit-warning.module.css'

/** Warns users who have reached the maximum amount of cashback, or are close to it. */
export function LimitWarning({ limit }: { limit: CashbackLimits | 'reached' }) {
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
