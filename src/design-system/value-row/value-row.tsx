import type { ReactNode } from 'react'
import styles from './value-row.module.css'

interface ValueRowProps {
  label: string
  /** Makes the text red or gray. */
  tone?: 'critical' | 'muted'
  valueColor?: string
  children: ReactNode
}

/** A label and its value in a `<dl>`. */
export const ValueRow = ({ label, tone, valueColor, children }: ValueRowProps) => (
  <div className={styles.row} data-tone={tone}>
    <dt>{label}</dt>
    <dd style={{ color: valueColor }}>{children}</dd>
  </div>
)
