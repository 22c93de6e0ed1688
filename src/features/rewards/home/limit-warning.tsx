import type { ReactNode } from 'react'
import { ProgressTrack } from '../../../design-system/slider/progress-track'
import styles from './limit-warning.module.css'

interface Props {
  readonly text: string
  readonly textColor: string
  /** Percentage of the maximum amount of cashback that the user has earned. */
  readonly progress: number
  readonly barColor: string
  readonly trackColor?: string
  /** A button beside the text. */
  readonly children?: ReactNode
}

/**
 * Warns users who have reached the maximum amount of cashback, or are close to it. Shown beside the back button, where a warning that loads
 * later than the page doesn't move other content.
 */
export const LimitWarning = ({ text, textColor, progress, barColor, trackColor, children }: Props) => (
  <div className={styles.warning} style={{ color: textColor }}>
    <div className={styles.row}>
      <p className={styles.text}>{text}</p>
      {children}
    </div>
    <ProgressTrack value={progress} label={text} color={barColor} trackColor={trackColor} />
  </div>
)
