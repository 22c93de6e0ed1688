import styles from './page-loader.module.css'

/** Fills the page while it loads. */
export const PageLoader = () => (
  <div className={styles.page} role="progressbar" aria-busy="true">
    <div className={styles.ring} />
  </div>
)
