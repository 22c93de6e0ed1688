import { useCopy } from '../../../copies/use-copy'
import { DsCard } from '../../../design-system/card/ds-card'
import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'
import { NotificationBanner } from '../../../design-system/notification-banner/notification-banner'
import { TaxCertificateHomeModuleCopies } from '../copies'
import { downloadPdf } from '../download-pdf'
import styles from './certificates.module.css'
import type { DocumentYear } from './records'

/** The tax certificates of a year. Pressing one downloads it. */
export function Certificates({ year: { year = 0, certificates } }: { year: DocumentYear }) {
  const copy = useCopy(TaxCertificateHomeModuleCopies)
  const hasSeveral = certificates !== undefined && certificates.length > 1

  return (
    <div className={styles.certificates}>
      <h2 className={styles.title}>
        {hasSeveral ? copy.certificateTitleDescription : copy.onlycertificateTitleDescription}
      </h2>
      {hasSeveral && (
        <NotificationBanner icon="paperDownload" iconColor="var(--warningStrong)" font="var(--text12Regular)">
          {copy.certificateDownloadInfo}
        </NotificationBanner>
      )}
      {certificates && (
        <DsCard shadow="soft">
          {Array.from(certificates.entries(), ([index, { productType, title }]) => (
            <ListItem
              key={index}
              chevron
              divider={index < certificates.length - 1}
              onPress={() => downloadPdf({ year, product_type: productType, title })}
            >
              <ListItemText font="var(--text14Bold)">{title}</ListItemText>
            </ListItem>
          ))}
        </DsCard>
      )}
    </div>
  )
}
