import { type ReactNode, useEffect, useEffectEvent } from 'react'
import { addBackHandler } from '../../host-bridge/system-back'
import { DsButton } from '../button/ds-button'
import { RemoteAssetImage } from '../image/remote-asset-image'
import { loadInPlace, type RetryHandler } from '../press/tap-tracker'
import type { PressHandler } from '../press/use-press'
import { fitLongestWord } from '../text/fit-longest-word'
import { Toolbar } from '../toolbar/toolbar'
import styles from './feedback-view.module.css'

interface FeedbackViewProps {
  title: ReactNode
  subtitle: ReactNode
  /** For an error after which the user can't retry: there is no back arrow, and the button has a check mark. */
  final?: boolean
  imageKey?: string
  retryLabel?: string
  /** Without this handler, the exit button is the main button. */
  retry?: RetryHandler
  exitLabel?: string
  exit?: PressHandler
  /** Called by the back button of the toolbar and by the system back button. */
  onBack: () => unknown
}

/** A full-screen error message. */
export function FeedbackView({
  title,
  subtitle,
  final = false,
  imageKey = 'ZELPY-ERROR-IMAGE',
  retryLabel,
  retry,
  exitLabel,
  exit,
  onBack,
}: FeedbackViewProps) {
  const back = useEffectEvent(onBack)
  useEffect(() => addBackHandler(() => back()), [])

  return (
    <div className={styles.page} role={final ? 'status' : 'alert'}>
      {!final && <Toolbar compact horizontalPadding={0} background="transparent" onBack={onBack} />}
      <h1 className={styles.title} style={fitLongestWord(title)}>
        {title}
      </h1>
      <p className={styles.subtitle}>{subtitle}</p>
      <div className={styles.image}>
        <RemoteAssetImage
          assetKey={imageKey}
          placeholderIcon={final ? 'checkCircle' : 'sadFace'}
          placeholderColor="var(--fixedBrand)"
        />
      </div>
      <div className={styles.actions}>
        <DsButton
          fitContent
          icon={final ? 'checkCircle' : retry && 'reload'}
          iconFirst
          textColor="var(--foundationPrimaryA)"
          onPress={retry ? () => loadInPlace(retry) : exit}
        >
          {retry ? retryLabel : exitLabel}
        </DsButton>
        {retry && exit && (
          <DsButton variant="label" textColor="var(--brandText)" onPress={exit}>
            {exitLabel}
          </DsButton>
        )}
      </div>
    </div>
  )
}
