import type { ReactNode } from 'react'
import styles from './sheet-buttons.module.css'

interface SheetButtonsProps {
  children: ReactNode
  /** Shows the buttons side by side instead of stacking them. */
  horizontal?: boolean
}

export const SheetButtons = ({ children, horizontal }: SheetButtonsProps) => (
  <div className={styles.buttons} data-horizontal={horizontal}>
    {children}
  </div>
)
