import type { ReactNode } from 'react'
import styles from './value-row.module.css'

interface ValueRowProps {
  label: string
  /** Color of the text: red if true, gray if false, black if undefined. */
  urgent?: boolean
  /** Color of the value. */
  color?: string
  children: ReactNode
}

/** A label and its value in a `<dl>`. If the row is too narrow for both, the value wraps below the label. */
export const ValueRow = ({ label, urgent, color, children }: ValueRowProps) => (
  <div className={styles.row} data-urgent={urgent}>
    <dt>{label}</dt>
    <dd style={{ color }}>{children}</dd>
  </div>
)
