import type { ReactNode } from 'react'
import styles from './value-row.module.css'

interface ValueRowProps {
  label: string
  /** Whether the user should hurry, where that can be said. */
  urgent?: boolean
  /** The value's colour. */
  color?: string
  children: ReactNode
}

/** A value beside its label in a `<dl>`, or under it where the line is too short for both. */
export const ValueRow = ({ label, urgent, color, children }: ValueRowProps) => (
  <div className={styles.row} data-urgent={urgent}>
    <dt>{label}</dt>
    <dd style={{ color }}>{children}</dd>
  </div>
)
