import { showResultAlert } from '../../host-bridge/alerts'
import { Confirmation } from './confirmation'
import { ConfirmationStatus, useStatusLabels } from './confirmation-status'
import type { ConfirmationResult, InstallmentsSummaryRequest } from './records'
import { confirmation } from './requests'

export default function SingleResultScreen({ input }: { input: InstallmentsSummaryRequest }) {
  const labels = useStatusLabels()
  const reportResult = ({ payload, summaryDetail }: ConfirmationResult) => {
    const status = statusOf(payload.status)
    return showResultAlert(status === 'approved', summaryDetail?.title, labels[status], summaryDetail?.message)
  }
  return (
    <Confirmation request={confirmation(input)} onSuccessAfterClose={reportResult}>
      {({ payload, summaryDetail }) => <ConfirmationStatus status={statusOf(payload.status)} summary={summaryDetail} />}
    </Confirmation>
  )
}

/** Parses a status from the backend. Unknown statuses count as pending. */
const statusOf = (text: string) =>
  (['approved', 'rejected'] as const).find(status => status === text.toLowerCase()) ?? 'pending'
