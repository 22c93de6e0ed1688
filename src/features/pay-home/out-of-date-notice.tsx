import type { CopyTexts } from '../../copies/define-copies'
import { RetryButton } from '../../design-system/press/retry-button'
import type { RetryHandler } from '../../design-system/press/tap-tracker'
import { HomeRefreshAnimation } from '../../design-system/remote-assets/home-refresh-animation'
import type { HomeMainModuleCopies } from './copies'
import { formatUpdateTime } from './format-update-time'
import styles from './out-of-date-notice.module.css'

interface Props {
  readonly copy: CopyTexts<typeof HomeMainModuleCopies>
  readonly updatedAt: number
  readonly loading: boolean
  readonly retry: RetryHandler
}

/** Tells the user when the home page was last updated, with a button to reload it. */
export function OutOfDateNotice({ copy, updatedAt, loading, retry }: Props) {
  return (
    <aside className={styles.notice} data-loading={loading || undefined} role="status">
      <div className={styles.content}>
        <h2 className={styles.title}>{copy.notificationErrorTitle}</h2>
        <p>
          {copy.notificationErrorSubtitle} {formatUpdateTime(updatedAt)}
        </p>
        <RetryButton className={styles.refresh} retry={retry}>
          <HomeRefreshAnimation />
          {copy.notificationErrorUpdateText}
        </RetryButton>
      </div>
    </aside>
  )
}
