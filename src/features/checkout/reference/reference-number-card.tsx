import { useCopy } from '../../../copies/use-copy'
import { DsCard } from '../../../design-system/card/ds-card'
import { track } from '../../../host-bridge/tracking'
import { copyToClipboard } from '../../../screen-kit/share'
import { ReferencedPaymentModuleCopies } from '../copies'
import { CopyLink } from '../copy-link'
import { events } from '../events'
import type { ReferencedPaymentModel } from '../records'
import styles from './reference-number-card.module.css'

/** The reference number, for cashiers who type the number instead of scanning the code. */
export function ReferenceNumberCard({ reference }: { reference: ReferencedPaymentModel }) {
  const { copyCode } = useCopy(ReferencedPaymentModuleCopies)
  const { referenceTitle, referenceNumber, copyTitle, agreementTitle, agreementNumber } = reference

  function copyNumber() {
    track(events.referenceCopied)
    return copyToClipboard(referenceNumber, copyCode)
  }

  return (
    <DsCard shadow="soft" className={styles.card}>
      <div className={styles.row}>
        <dl className={styles.number}>
          <dt>{referenceTitle}</dt>
          <dd>{referenceNumber}</dd>
        </dl>
        <CopyLink onPress={copyNumber}>{copyTitle}</CopyLink>
      </div>
      {agreementTitle && agreementNumber && (
        <dl className={styles.row}>
          <dt>{agreementTitle}</dt>
          <dd>{agreementNumber}</dd>
        </dl>
      )}
    </DsCard>
  )
}
