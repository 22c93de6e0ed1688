import type { ReactNode } from 'react'
import styles from './radio-section.module.css'

export const RadioSection = ({ title, children }: { title: string; children: ReactNode }) => (
  <section className={styles.section}>
    <h2>{title}</h2>
    <div role="radiogroup" aria-label={title}>
      {children}
    </div>
  </section>
)
