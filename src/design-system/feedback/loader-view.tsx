import type { ReactNode } from 'react'
import { ProgressRing } from '../loader/progress-ring'
import { wholeWords } from '../text/whole-words'
import styles from './loader-view.module.css'

interface LoaderViewProps {
  title: ReactNode
  subtitle: ReactNode
}

/** Fills the screen while something long runs. */
export const LoaderView = ({ title, subtitle }: LoaderViewProps) => (
  <div className={styles.page}>
    <h1 className={styles.title} style={wholeWords(title)}>
      {title}
    </h1>
    <p className={styles.subtitle}>{subtitle}</p>
    <div className={styles.ring}>
      <ProgressRing size={72} />
    </div>
  </div>
)
