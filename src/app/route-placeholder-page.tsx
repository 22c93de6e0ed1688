import styles from './route-placeholder-page.module.css'

export default function RoutePlaceholderPage() {
  return <p className={styles.page}>Welcome to Pay Quillmore</p>
}
