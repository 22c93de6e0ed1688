import styles from './page-loader.module.css'
import { ProgressRing } from './progress-ring'

/** Fills the page while it loads. */
export const PageLoader = () => (
  <div className={styles.page}>
    <div className={styles.ring}>
      <ProgressRing />
    </div>
  </div>
)
