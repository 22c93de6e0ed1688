import { ProgressRing } from '../loader/progress-ring'
import styles from './loader-view.module.css'

/** Fills the page while something takes its time that must not be broken off. */
export const LoaderView = ({ title, subtitle }: { title: string; subtitle: string }) => (
  <div className={styles.view}>
    <div role="status">
      <h1>{title}</h1>
      <p>{subtitle}</p>
    </div>
    <ProgressRing size={72} />
  </div>
)
