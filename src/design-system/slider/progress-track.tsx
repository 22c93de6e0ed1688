import { currentCopyLanguage } from '../../copies/language'
import styles from './progress-track.module.css'

interface ProgressTrackProps {
  /** From 0 to 100. */
  value: number
  /** Accessible name. */
  label: string
  color?: string
  trackColor?: string
}

export const ProgressTrack = ({ value, label, color, trackColor }: ProgressTrackProps) => (
  <progress
    className={styles.track}
    max={100}
    value={value}
    aria-label={label}
    aria-valuetext={(Math.floor(value) / 100).toLocaleString(currentCopyLanguage, { style: 'percent' })}
    style={{ '--fill': color, '--rest': trackColor }}
  />
)
