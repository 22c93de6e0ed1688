import type { ReactNode } from 'react'
import styles from './title-subtitle-header.module.css'

/** The heading of a page section. */
export const TitleSubtitleHeader = ({ title, subtitle }: { title: ReactNode; subtitle: ReactNode }) => (
  <header>
    <h2 className={styles.title}>{title}</h2>
    <p className={styles.subtitle}>{subtitle}</p>
  </header>
)
