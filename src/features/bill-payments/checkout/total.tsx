import styles from './total.module.css'

/** The total amount of a payment, shown above the continue button. Screen readers read it when it appears. */
export const Total = ({ label, children }: { label: string; children: string }) => (
  <dl className={styles.total} aria-live="polite">
    <dt>{label}</dt>
    <dd>{children}</dd>
  </dl>
)
