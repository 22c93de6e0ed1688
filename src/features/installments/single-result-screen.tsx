import { Confirmation } from './confirmation'
import { ConfirmationStatus } from './confirmation-status'
import type { InstallmentsSummaryRequest } from './records'
import { confirmation } from './requests'

export default function SingleResultScreen({ input }: { input: InstallmentsSummaryRequest }) {
  return (
    <Confirmation request={confirmation(input)}>
      {({ payload, summaryDetail }) => <ConfirmationStatus status={statusOf(payload.status)} summary={summaryDetail} />}
    </Confirmation>
  )
}

/** What a later word means can't be said, so it isn't final. */
const statusOf = (text: string) =>
  (['approved', 'rejected'] as const).find(status => status === text.toLowerCase()) ?? 'pending'
