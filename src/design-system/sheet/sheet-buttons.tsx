import type { ReactNode } from 'react'
import styles from './sheet-buttons.module.css'

interface SheetButtonsProps {
  children: ReactNode
  /** Two answers stand side by side. */
  beside?: boolean
}

/** How the user answers a sheet, below what it says. */
export const SheetButtons = ({ children, beside }: SheetButtonsProps) => (
  <div className={styles.buttons} data-beside={beside}>
    {children}
  </div>
)
