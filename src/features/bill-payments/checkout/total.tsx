import styles from './total.module.css'

/** Total amount of a payment. Pages render it above the continue button, where the user sees it without scrolling. */
export const Total = ({ label, children }: { label: string; children: string }) => (
  <dl className={styles.total}>
    <dt>{label}</dt>
    <dd>{children}</dd>
  </dl>
)
