/*
 * Stacks a title, an image with a status badge, free content and one button on a page. The status
 * is a key into statusIcons, which supplies the remote image of the badge and the icon and color
 * of its placeholder. The two small components at the end are building blocks for the free content
 * and keep no state.
 */
import type { ReactNode } from 'react'
import { DsButton } from '../button/ds-button'
import { DsIcon } from '../icons/ds-icon'
import { RemoteAssetImage } from '../image/remote-asset-image'
import type { PressHandler } from '../press/use-press'
import { fitLongestWord } from '../text/fit-longest-word'
import { color } from '../tokens/colors'
import styles from './status-result-page.module.css'

interface StatusResultPageProps {
  /**
   * Derived from the keys of statusIcons, so a new entry there is also a new allowed status.
   */
  status: keyof typeof statusIcons
  /**
   * Also passed to fitLongestWord, whose result becomes the inline style of the heading.
   */
  title: ReactNode
  /** Shown in a circle. The status icon is a badge on it. */
  image: ReactNode
  /** Content between the title and the image. */
  extra?: ReactNode
  /** `StatusResultInfoRow` and `StatusResultNote` elements. */
  children?: ReactNode
  buttonLabel: string
  onPress: PressHandler
}

/** Shows whether a savings pocket could be created or deleted. */
export const StatusResultPage = ({
  status,
  title,
  image,
  extra,
  children,
  buttonLabel,
  onPress,
}: StatusResultPageProps) => (
  <div className={styles.page}>
    <h1 className={styles.title} style={fitLongestWord(title)}>
      {title}
    </h1>
    {extra && <div className={styles.extra}>{extra}</div>}
    <div className={styles.avatar}>
      <div className={styles.image}>{image}</div>
      <div className={styles.mark}>
        <RemoteAssetImage
          assetKey={statusIcons[status].imageKey}
          aspectRatio={1}
          placeholderIcon={statusIcons[status].icon}
          placeholderColor={color(statusIcons[status].color)}
        />
      </div>
    </div>
    {children}
    <div className={styles.bottom}>
      <DsButton onPress={onPress}>{buttonLabel}</DsButton>
    </div>
  </div>
)

/**
 * Read only while a page renders, so it can stand below the component. `as const` keeps the icon
 * and color names literal instead of widening them to strings.
 */
const statusIcons = {
  success: { imageKey: 'ZELPY-POCKET-CHECK-MARK', icon: 'filledCheckCircle', color: 'foundationPositive' },
  pending: { imageKey: 'ZELPY-POCKET-PENDING-MARK', icon: 'filledClock', color: 'foundationWarning' },
  error: { imageKey: 'ZELPY-POCKET-FAILED-MARK', icon: 'filledCancel', color: 'foundationNegative' },
} as const

export const StatusResultInfoRow = ({ label, value }: { label: ReactNode; value: ReactNode }) => (
  <p className={styles.row}>
    <span>{label}</span>
    <b>{value}</b>
  </p>
)

export const StatusResultNote = ({ children }: { children: ReactNode }) => (
  <p className={styles.note}>
    <DsIcon name="info" />
    <span>{children}</span>
  </p>
)
