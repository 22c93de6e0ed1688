import type { ReactNode } from 'react'
import { ProgressRing } from '../loader/progress-ring'
import { fitLongestWord } from '../text/fit-longest-word'
import styles from './loader-view.module.css'

interface LoaderViewProps {
  title: ReactNode
  subtitle: ReactNode
}

/** A full-screen loading indicator with a title and subtitle, for operations that take several seconds. */
export const LoaderView = ({ title, subtitle }: LoaderViewProps) => (
  <div className={styles.page}>
    <h1 className={styles.title} style={fitLongestWord(title)}>
      {title}
    </h1>
    <p className={styles.subtitle}>{subtitle}</p>
    <div className={styles.ring}>
      <ProgressRing size={72} />
    </div>
  </div>
)
