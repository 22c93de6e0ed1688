import { useCopy } from '../../../copies/use-copy'
import { ProgressTrack } from '../../../design-system/slider/progress-track'
import { HomeLimitCopies } from '../copies'
import type { CashbackLimits } from './cashback-limit'
import styles from './limit-warning.module.css'

/** Warns the user that the maximum amount of cashback is almost reached, or reached. */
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
