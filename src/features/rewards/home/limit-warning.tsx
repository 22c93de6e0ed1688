import { useCopy } from '../../../copies/use-copy'
import { ProgressTrack } from '../../../design-system/slider/progress-track'
import { color } from '../../../design-system/tokens/colors'
import { useCountry } from '../../../screen-kit/navigation/use-page'
import { useBackend } from '../../../screen-kit/use-backend'
import type { CashbackRemoteConfig } from '../cashback-configuration'
import { HomeLimitCopies } from '../copies'
import { limitByShare } from './cashback-limit'
import styles from './limit-warning.module.css'
import { accumulatedCashback } from './requests'

/** Tells that the cashback comes near its limit, or has reached it. */
export function LimitWarning({ config }: { config: CashbackRemoteConfig }) {
  const copy = useCopy(HomeLimitCopies)
  const accumulated = useBackend(accumulatedCashback(useCountry().code)).data
  const limit = accumulated && limitByShare(accumulated.amount, config)
  if (!limit) return null

  const [text, tint, value] =
    limit === 'reached'
      ? [copy.reachedLimit, 'var(--fixedError)', 100]
      : [copy.reachingLimit, color('foundationWarning'), limit.cashbackLimitProgress]
  return (
    <div className={styles.warning} style={{ color: tint }}>
      <ProgressTrack value={value} label={text} color={tint} />
      <p>{text}</p>
    </div>
  )
}
