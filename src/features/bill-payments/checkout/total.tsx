import styles from './total.module.css'

/** The total amount of a payment, shown above the continue button. */
export const Total = ({ label, children }: { label: string; children: string }) => (
  <dl className={styles.total}>
    <dt>{label}</dt>
    <dd>{children}</dd>
  </dl>
)
