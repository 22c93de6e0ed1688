import styles from './progress-track.module.css'

interface ProgressTrackProps {
  /** From 0 to 100. */
  value: number
  /** What progresses, for screen readers. */
  label: string
  trackColor?: string
}

export const ProgressTrack = ({ value, label, trackColor }: ProgressTrackProps) => (
  <progress className={styles.track} max={100} value={value} aria-label={label} style={{ '--rest': trackColor }} />
)
