import { type ReactNode, useId } from 'react'
import { DsButton } from '../button/ds-button'
import { CachedUrlImage } from '../image/cached-url-image'
import { RemoteAssetImage } from '../image/remote-asset-image'
import type { PressHandler } from '../press/use-press'
import { fitLongestWord } from '../text/fit-longest-word'
import { Toolbar } from '../toolbar/toolbar'
import styles from './feedback-screen.module.css'

interface FeedbackScreenProps {
  title: ReactNode
  description: ReactNode
  /** Key of an illustration from the asset service, such as "ZELPY-ERROR-IMAGE". For other images, use `imageUrl`. */
  imageKey?: string
  imageUrl?: string
  imagePadding?: number
  primaryLabel: string
  primaryAction: PressHandler
  secondaryLabel?: string
  /** Without this handler, the page has no second button. */
  secondaryAction?: PressHandler
  /** Without this handler, the page has no toolbar. */
  onBack?: PressHandler
}

/** Shows the result at the end of a flow, with a large illustration. */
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
  const titleId = useId()
  const descriptionId = useId()

  return (
    <div className={styles.page}>
      {onBack && <Toolbar horizontalPadding={0} onBack={onBack} />}
      <h1
        id={titleId}
        className={styles.title}
        // A screen reader reads the heading first, and the title may only be the name of a shop.
        aria-labelledby={`${titleId} ${descriptionId}`}
        style={fitLongestWord(title)}
      >
        {title}
      </h1>
      <p id={descriptionId} className={styles.description}>
        {description}
      </p>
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
