import { DsButton } from '../button/ds-button'
import type { IconName } from '../icons/icon-names'
import { RemoteAssetImage } from '../image/remote-asset-image'
import type { Press } from '../press/use-press'
import { Toolbar } from '../toolbar/toolbar'
import styles from './feedback-view.module.css'

interface FeedbackViewProps {
  title: string
  subtitle: string
  /** The arrow above the title. */
  onBack: Press
  /** Nothing is left to try, so there is no arrow either. */
  final?: boolean
  primary: FeedbackAction
  secondary?: FeedbackAction
  /** By default, a reload, or a check when nothing is left to try. */
  icon?: IconName
  imageKey?: string
}

interface FeedbackAction {
  readonly text: string
  readonly onPress: Press
}

/** Fills the page when something went wrong, and says how to go on. */
export function FeedbackView({
  title,
  subtitle,
  onBack,
  final = false,
  primary,
  secondary,
  icon = final ? 'checkCircle' : 'reload',
  imageKey = 'ZELPY-ERROR-IMAGE',
}: FeedbackViewProps) {
  return (
    <div className={styles.view} data-final={final || undefined}>
      {!final && <Toolbar compact horizontalPadding={0} onBack={onBack} />}
      <main className={styles.content}>
        <div className={styles.texts} role="alert">
          <h1>{title}</h1>
          <p>{subtitle}</p>
        </div>
        <div className={styles.image}>
          <RemoteAssetImage assetKey={imageKey} height={240} />
        </div>
        <DsButton icon={icon} iconFirst fitContent onPress={primary.onPress}>
          {primary.text}
        </DsButton>
        {secondary && (
          <DsButton variant="label" textColor="var(--fixedBrand)" onPress={secondary.onPress}>
            {secondary.text}
          </DsButton>
        )}
      </main>
    </div>
  )
}
