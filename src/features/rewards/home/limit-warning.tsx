import { useCopy } from '../../../copies/use-copy'
import { ProgressTrack } from '../../../design-system/slider/progress-track'
import { HomeLimitCopies } from '../copies'
import type { CashbackLimits } from './cashback-limit'
import styles from './limit-warning.module.css'

/** Tells that the cashback comes near its limit, or has reached it. */
export function LimitWarning({ limit }: { limit: CashbackLimits | 'reached' }) {
  const copy = useCopy(HomeLimitCopies)
  const [text, ink, track, value] =
    limit === 'reached'
      ? [copy.reachedLimit, 'var(--errorText)', 'var(--fixedError)', 100]
      : [copy.reachingLimit, 'var(--warningText)', 'var(--foundationWarning)', limit.cashbackLimitProgress]
  return (
    <div className={styles.warning} style={{ color: ink }}>
      <ProgressTrack value={value} label={text} color={track} />
      <p>{text}</p>
    </div>
  )
}
