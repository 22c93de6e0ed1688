import { useCopy } from '../../copies/use-copy'
import { TransactionResultView, type TransactionStatus } from '../../design-system/result/transaction-result-view'
import { saveScreenshot, useScreenshotRef } from '../../screen-kit/capture/screenshot'
import { usePage } from '../../screen-kit/navigation/use-page'
import { ResultSingleModuleCopies } from './copies'
import type { ConfirmationSummary } from './records'

interface Props {
  readonly status: TransactionStatus
  readonly summary?: ConfirmationSummary
}

/** The result of confirming an installment plan. */
export function ConfirmationStatus({ status, summary }: Props) {
  const copy = useCopy(ResultSingleModuleCopies)
  const { page } = usePage()
  const screenshotRef = useScreenshotRef<HTMLElement>()
  /** Removes duplicate rows. If the backend sends a label twice, the last value counts. */
  const details = new Map(summary?.detailBody?.container.map(({ key, value }) => [key, value]))
  const labels = useStatusLabels()

  return (
    <TransactionResultView
      ref={screenshotRef}
      status={status}
      statusText={labels[status]}
      amount={summary?.subtitle?.value}
      serviceName={summary?.subtitle?.key}
      bannerText={summary?.message || (status === 'pending' ? copy.pendingMessage : undefined)}
      details={[...details]}
      primaryLabel={copy.downloadStatus}
      primaryAction={() => saveScreenshot(screenshotRef.current, copy.statusConfirm)}
      secondaryLabel={copy.statusConfirm}
      secondaryAction={() =>
        status === 'approved'
          ? page.endVisit({ message: 'successFlow', alwaysSend: true, hostBack: true })
          : page.exit()
      }
      onClose={() => page.exit()}
    />
  )
}

export function useStatusLabels() {
  const { statusApproved, statusPending, statusRejected } = useCopy(ResultSingleModuleCopies)
  return { approved: statusApproved, pending: statusPending, rejected: statusRejected }
}
