import type { ReactNode } from 'react'
import { BackButton } from '../icon-button/back-button'
import type { PressHandler } from '../press/use-press'
import { fitLongestWord } from '../text/fit-longest-word'
import { fitOneLine } from '../text/fit-one-line'
import styles from './collapsible-header.module.css'
import { trackScrollProgress } from './scroll-progress'

interface CollapsibleHeaderProps {
  title?: ReactNode
  subtitle?: ReactNode
  onBack?: PressHandler
  horizontalPadding?: number
}

/** A sticky header with a large title that shrinks while the page scrolls. */
export const CollapsibleHeader = ({ title, subtitle, onBack, horizontalPadding }: CollapsibleHeaderProps) => (
  <header ref={shrinkIntoBar} className={styles.header}>
    <div className={styles.content} style={{ paddingInline: horizontalPadding }}>
      {onBack && <BackButton className={styles.back} onPress={onBack} />}
      {title && (
        <h1 className={styles.title} style={{ ...fitLongestWord(title), ...fitOneLine(title) }}>
          {title}
        </h1>
      )}
      {subtitle && <p className={styles.subtitle}>{subtitle}</p>}
    </div>
  </header>
)

const barHeight = 68
const shrinkIntoBar = trackScrollProgress(expandedHeight => expandedHeight - barHeight)
