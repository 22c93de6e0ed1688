import type { CopyTexts } from '../../copies/define-copies'
import { type Press, usePress } from '../../design-system/press/use-press'
import { HomeRefreshAnimation } from '../../design-system/remote-assets/home-refresh-animation'
import type { HomeMainModuleCopies } from './copies'
import { formatUpdateTime } from './format-update-time'
import styles from './out-of-date-notice.module.css'

interface Props {
  readonly copy: CopyTexts<typeof HomeMainModuleCopies>
  readonly updatedAt: number
  /** The latest is on its way. */
  readonly waiting: boolean
  readonly onPress: Press
}

/** Stands below a home that isn't the latest. */
export function OutOfDateNotice({ copy, updatedAt, waiting, onPress }: Props) {
  const press = usePress(onPress)
  return (
    <aside className={styles.notice} data-waiting={waiting || undefined} role="status">
      <div className={styles.content}>
        <h2 className={styles.title}>{copy.notificationErrorTitle}</h2>
        <p>
          {copy.notificationErrorSubtitle} {formatUpdateTime(updatedAt)}
        </p>
        <button type="button" className={styles.refresh} onClick={press}>
          <HomeRefreshAnimation />
          {copy.notificationErrorUpdateText}
        </button>
      </div>
    </aside>
  )
}
