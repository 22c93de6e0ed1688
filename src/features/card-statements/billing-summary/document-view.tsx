import type { ReactNode } from 'react'
import type { CopyTexts } from '../../../copies/define-copies'
import { DsButton } from '../../../design-system/button/ds-button'
import { RemoteAssetImage } from '../../../design-system/image/remote-asset-image'
import { downloadPdf } from '../download-pdf'
import styles from './document-view.module.css'
import type { StatementEdition } from './edition'
import type { BillingPeriod } from './records'

interface Props {
  readonly copy: CopyTexts<StatementEdition['copies']>
  readonly period: BillingPeriod
}

/** A period that has no figures to show: its document, once there is one. A debt doesn't hold it back. */
export const DocumentView = ({ copy, period }: Props) =>
  period.code ? (
    <Pictured document="WITH">
      <DsButton onPress={() => downloadPdf(period)}>{copy.buttonDownloadPdfTitle}</DsButton>
    </Pictured>
  ) : (
    <Pictured document="WAITING">{copy.futureEmtpyTitle}</Pictured>
  )

/** Before the first bill. */
export const NoPeriodYet = ({ copy }: Pick<Props, 'copy'>) => <Pictured document="WITHOUT">{copy.emptyTitle}</Pictured>

const Pictured = ({ document, children }: { document: 'WITH' | 'WAITING' | 'WITHOUT'; children: ReactNode }) => (
  <div className={styles.document}>
    <RemoteAssetImage assetKey={`ZELPY-CARD-STATEMENT-${document}-DOWNLOAD-PDF`} aspectRatio={1} />
    {children}
  </div>
)
