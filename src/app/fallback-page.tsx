/*
 * Shows a fixed welcome text that needs no props or data.
 */
import styles from './fallback-page.module.css'

export default function FallbackPage() {
  return <p className={styles.page}>Welcome to Pay Quillmore</p>
}
