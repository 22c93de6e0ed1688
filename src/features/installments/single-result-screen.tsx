import { showErrorAlert, showSuccessAlert } from '../../host-bridge/alerts'
import { Confirmation } from './confirmation'
import { ConfirmationStatus, useStatusLabels } from './confirmation-status'
import type { ConfirmationResult, InstallmentsSummaryRequest } from './records'
import { confirmation } from './requests'

export default function SingleResultScreen({ input }: { input: InstallmentsSummaryRequest }) {
  const labels = useStatusLabels()
  const tellElsewhere = ({ payload, summaryDetail }: ConfirmationResult) => {
    const status = statusOf(payload.status)
    const tell = status === 'approved' ? showSuccessAlert : showErrorAlert
    return tell([summaryDetail?.title, labels[status], summaryDetail?.message].filter(Boolean).join(' · '))
  }
  return (
    <Confirmation request={confirmation(input)} onSuccessAfterClose={tellElsewhere}>
      {({ payload, summaryDetail }) => <ConfirmationStatus status={statusOf(payload.status)} summary={summaryDetail} />}
    </Confirmation>
  )
}

/** What a later word means can't be said, so it isn't final. */
const statusOf = (text: string) =>
  (['approved', 'rejected'] as const).find(status => status === text.toLowerCase()) ?? 'pending'
