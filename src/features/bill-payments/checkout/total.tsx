import styles from './total.module.css'

/** Total amount of a payment. Rendered above the continue button, where the total is visible at every text size. */
export const Total = ({ label, children }: { label: string; children: string }) => (
  <dl className={styles.total}>
    <dt>{label}</dt>
    <dd>{children}</dd>
  </dl>
)
