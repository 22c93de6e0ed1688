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
    <IllustratedView imageKey="ZELPY-CARD-STATEMENT-WITH-DOWNLOAD-PDF">
      <DsButton onPress={() => downloadPdf(period)}>{copy.buttonDownloadPdfTitle}</DsButton>
    </IllustratedView>
  ) : (
    <IllustratedView imageKey="ZELPY-CARD-STATEMENT-WAITING-DOWNLOAD-PDF">{copy.futureEmtpyTitle}</IllustratedView>
  )

/** Shown for a new card, which has no statement yet. */
export const NoStatementYet = ({ copy }: Pick<Props, 'copy'>) => (
  <IllustratedView imageKey="ZELPY-CARD-STATEMENT-WITHOUT-DOWNLOAD-PDF">{copy.emptyTitle}</IllustratedView>
)

const IllustratedView = ({ imageKey, children }: { imageKey: string; children: ReactNode }) => (
  <div className={styles.document}>
    <RemoteAssetImage assetKey={imageKey} aspectRatio={1} />
    {children}
  </div>
)
