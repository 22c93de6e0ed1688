import type { ReferencedPaymentModel } from '../records'
import styles from './reference-section.module.css'

export function ReferenceMaxAmountSection({ reference }: { reference: ReferencedPaymentModel }) {
  const { maxAmountTitle, maxAmountSubtitle, maxAmounts = [] } = reference
  return (
    <section className={styles.section}>
      <h2>{maxAmountTitle}</h2>
      <p>{maxAmountSubtitle}</p>
      <ul className={styles.points}>
        {Array.from(maxAmounts.entries(), ([index, amount]) => (
          <li key={index}>· {amount}</li>
        ))}
      </ul>
    </section>
  )
}
