import type { ReactNode } from 'react'
import styles from './value-row.module.css'

interface Props {
  label: string
  /** Whether the user should hurry, where that can be said. */
  urgent?: boolean
  children: ReactNode
}

/** A value beside its label in a `<dl>`, or under it where the line is too short for both. */
export const ValueRow = ({ label, urgent, children }: Props) => (
  <div className={styles.row} data-urgent={urgent}>
    <dt>{label}</dt>
    <dd>{children}</dd>
  </div>
)
