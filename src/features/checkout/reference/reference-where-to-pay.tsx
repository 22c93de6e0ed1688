import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import type { ReferencedPaymentModel } from '../records'
import styles from './reference-section.module.css'

export function ReferenceWhereToPay({ reference }: { reference: ReferencedPaymentModel }) {
  const { whereToPayTitle, whereToPaySubtitle, shops, howToPayTitle, howToPaySubtitle } = reference
  return (
    <section className={styles.section}>
      <h2>{whereToPayTitle}</h2>
      <p>{whereToPaySubtitle}</p>
      <ul className={styles.shops}>
        {Array.from(shops.entries(), ([index, { name, image }]) => (
          <li key={index}>
            <CachedUrlImage url={image} alt={name} width={40} height={40} />
          </li>
        ))}
      </ul>
      <h2>{howToPayTitle}</h2>
      <ul className={styles.steps}>
        {Array.from(splitSteps(howToPaySubtitle).entries(), ([index, step]) => (
          <li key={index}>· {step}</li>
        ))}
      </ul>
    </section>
  )
}

/** Splits a string such as "-Go to a 7-Eleven -Pay" into its steps. */
const splitSteps = (text: string) => text.split(/(?:^|\s)-/).filter(step => step.trim() !== '')
