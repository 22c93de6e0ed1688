import type { ReactNode } from 'react'
import { DsIcon } from '../../design-system/icons/ds-icon'
import styles from './disclaimer.module.css'

/** An info icon with a note, shown above the main button of a screen. */
export const Disclaimer = ({ children }: { children: ReactNode }) => (
  <p className={styles.disclaimer}>
    <DsIcon name="info" size={20} />
    <span>{children}</span>
  </p>
)
