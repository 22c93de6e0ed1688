import type { ReactNode } from 'react'
import { BackButton } from '../icon-button/back-button'
import type { Press } from '../press/use-press'
import { wholeWords } from '../text/whole-words'
import styles from './collapsible-header.module.css'
import { trackScrollProgress } from './scroll-progress'

interface CollapsibleHeaderProps {
  title?: ReactNode
  subtitle?: ReactNode
  onBack?: Press
  horizontalPadding?: number
}

/** Stays at the top of a scrolling page while its large title shrinks into the bar. */
export const CollapsibleHeader = ({ title, subtitle, onBack, horizontalPadding }: CollapsibleHeaderProps) => (
  <header ref={shrinkIntoBar} className={styles.header}>
    <div className={styles.content} style={{ paddingInline: horizontalPadding }}>
      {onBack && <BackButton className={styles.back} onPress={onBack} />}
      {title && (
        <h1 className={styles.title} style={wholeWords(title)}>
          {title}
        </h1>
      )}
      {subtitle && <p className={styles.subtitle}>{subtitle}</p>}
    </div>
  </header>
)

const barHeight = 68
const shrinkIntoBar = trackScrollProgress(extent => extent - barHeight)
