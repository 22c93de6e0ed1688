import styles from './total.module.css'

/** What a payment comes to. It stands above the button that goes on, so that it is read whatever the size of the text. */
export const Total = ({ label, children }: { label: string; children: string }) => (
  <dl className={styles.total}>
    <dt>{label}</dt>
    <dd>{children}</dd>
  </dl>
)
