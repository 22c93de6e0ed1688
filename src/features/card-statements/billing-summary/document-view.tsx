import type { ReactNode } from 'react'
import type { CopyTexts } from '../../../copies/define-copies'
import { DsButton } from '../../../design-system/button/ds-button'
import { RemoteAssetImage } from '../../../design-system/image/remote-asset-image'
import { downloadPdf } from '../download-pdf'
import styles from './document-view.module.css'
import type { StatementMarket } from './market'
import type { BillingPeriod } from './records'

interface Props {
  readonly copy: CopyTexts<StatementMarket['copies']>
  readonly period: BillingPeriod
}

/** Shown for a statement period that has no summary. If there is a PDF statement, the user can download it. */
export const DocumentView = ({ copy, period }: Props) =>
  period.code ? (
    <IllustratedView document="WITH">
      <DsButton onPress={() => downloadPdf(period)}>{copy.buttonDownloadPdfTitle}</DsButton>
    </IllustratedView>
  ) : (
    <IllustratedView document="WAITING">{copy.futureEmtpyTitle}</IllustratedView>
  )

/** Shown for a new card, which has no statement yet. */
export const NoStatementYet = ({ copy }: Pick<Props, 'copy'>) => (
  <IllustratedView document="WITHOUT">{copy.emptyTitle}</IllustratedView>
)

const IllustratedView = ({ document, children }: { document: 'WITH' | 'WAITING' | 'WITHOUT'; children: ReactNode }) => (
  <div className={styles.document}>
    <RemoteAssetImage assetKey={`ZELPY-CARD-STATEMENT-${document}-DOWNLOAD-PDF`} aspectRatio={1} />
    {children}
  </div>
)
