import type { ReactNode } from 'react'
import { DsIcon } from '../../design-system/icons/ds-icon'
import styles from './disclaimer.module.css'

/** What the user should know before pressing the button below it. */
export const Disclaimer = ({ children }: { children: ReactNode }) => (
  <p className={styles.disclaimer}>
    <DsIcon name="info" size={20} />
    <span>{children}</span>
  </p>
)
