import { useCopy } from '../../copies/use-copy'
import { FeedbackScreen } from '../../design-system/feedback/feedback-screen'
import { showSuccessAlert } from '../../host-bridge/alerts'
import { finishFlowAndGoBack } from '../../screen-kit/navigation/exit'
import { usePage } from '../../screen-kit/navigation/use-page'
import { Confirmation } from './confirmation'
import { ResultSingleModuleCopies } from './copies'
import type { BulkConfirmationArgs } from './records'
import { bulkConfirmation } from './requests'

export default function BulkResultScreen({ input }: { input: BulkConfirmationArgs }) {
  const { page, exit } = usePage()
  const { statusReceived, pendingMessage, statusConfirm } = useCopy(ResultSingleModuleCopies)

  return (
    <Confirmation
      request={bulkConfirmation(input)}
      onSuccessAfterClose={({ title }) => showSuccessAlert(title || statusReceived)}
    >
      {({ title, subtitle, image, primaryButton, secondaryButton }) => (
        <FeedbackScreen
          title={title || statusReceived}
          description={subtitle || (title ? '' : pendingMessage)}
          imageUrl={image}
          primaryLabel={primaryButton || statusConfirm}
          primaryAction={() => finishFlowAndGoBack(page, 'successFlow')}
          secondaryLabel={secondaryButton}
          secondaryAction={secondaryButton ? () => exit() : undefined}
        />
      )}
    </Confirmation>
  )
}
