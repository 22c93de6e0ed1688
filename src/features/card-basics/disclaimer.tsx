import type { ReactNode } from 'react'
import { DsIcon } from '../../design-system/icons/ds-icon'
import styles from './disclaimer.module.css'

/** A note with an info icon, for the footer of a screen. */
export const Disclaimer = ({ children }: { children: ReactNode }) => (
  <p className={styles.disclaimer}>
    <DsIcon name="info" size={20} />
    <span>{children}</span>
  </p>
)
