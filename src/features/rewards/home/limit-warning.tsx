import { useCopy } from '../../../copies/use-copy'
import { ProgressTrack } from '../../../design-system/slider/progress-track'
import { HomeLimitCopies } from '../copies'
import type { CashbackLimits } from './cashback-limit'
import styles from './limit-warning.module.css'

/** Tells that the cashback comes near its limit, or has reached it. */
export function LimitWarning({ limit }: { limit: CashbackLimits | 'reached' }) {
  const copy = useCopy(HomeLimitCopies)
  const [text, tint, value] =
    limit === 'reached'
      ? [copy.reachedLimit, 'var(--fixedError)', 100]
      : [copy.reachingLimit, 'var(--foundationWarning)', limit.cashbackLimitProgress]
  return (
    <div className={styles.warning} style={{ color: tint }}>
      <ProgressTrack value={value} label={text} color={tint} />
      <p>{text}</p>
    </div>
  )
}
