import type { ReactNode } from 'react'
import { DsButton } from '../button/ds-button'
import { CachedUrlImage } from '../image/cached-url-image'
import { RemoteAssetImage } from '../image/remote-asset-image'
import type { Press } from '../press/use-press'
import { wholeWords } from '../text/whole-words'
import { Toolbar } from '../toolbar/toolbar'
import styles from './feedback-screen.module.css'

interface FeedbackScreenProps {
  title: ReactNode
  description: ReactNode
  /** An illustration of the asset service, or a picture that backend data names by its address. */
  imageKey?: string
  imageUrl?: string
  /** Around the illustration. */
  imagePadding?: number
  primaryLabel: string
  primaryAction: Press
  secondaryLabel?: string
  /** Without it there is no second button. */
  secondaryAction?: Press
  /** Without it there is no toolbar. */
  onBack?: Press
}

/** How a flow ended, with a large illustration. */
export function FeedbackScreen({
  title,
  description,
  imageKey,
  imageUrl,
  imagePadding = 52,
  primaryLabel,
  primaryAction,
  secondaryLabel,
  secondaryAction,
  onBack,
}: FeedbackScreenProps) {
  return (
    <div className={styles.page}>
      {onBack && <Toolbar horizontalPadding={0} onBack={onBack} />}
      <h1 className={styles.title} style={wholeWords(title)}>
        {title}
      </h1>
      <p className={styles.description}>{description}</p>
      <div className={styles.image} style={{ padding: `min(${imagePadding}px, 8vh) ${imagePadding}px` }}>
        {imageKey && <RemoteAssetImage assetKey={imageKey} placeholderIcon={null} />}
        {imageUrl && <CachedUrlImage url={imageUrl} placeholderIcon={null} />}
      </div>
      <div className={styles.actions}>
        <DsButton onPress={primaryAction}>{primaryLabel}</DsButton>
        {secondaryAction && (
          <DsButton variant="label" onPress={secondaryAction}>
            {secondaryLabel}
          </DsButton>
        )}
      </div>
    </div>
  )
}
