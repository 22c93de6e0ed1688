import { useCopy } from '../../copies/use-copy'
import { FeedbackScreen } from '../../design-system/feedback/feedback-screen'
import { showSuccessAlert } from '../../host-bridge/alerts'
import { usePage } from '../../screen-kit/navigation/use-page'
import { Confirmation } from './confirmation'
import { ConfirmationStatus } from './confirmation-status'
import { ResultSingleModuleCopies } from './copies'
import type { BulkConfirmationArgs } from './records'
import { bulkConfirmation } from './requests'

export default function BulkResultScreen({ input }: { input: BulkConfirmationArgs }) {
  const { page } = usePage()
  const { statusReceived, statusConfirm } = useCopy(ResultSingleModuleCopies)

  return (
    <Confirmation
      request={bulkConfirmation(input)}
      onSuccessAfterClose={({ title }) => showSuccessAlert(title || statusReceived)}
    >
      {({ title, subtitle, image, primaryButton, secondaryButton }) =>
        title || subtitle ? (
          <FeedbackScreen
            title={title || subtitle}
            description={title && subtitle}
            imageUrl={image}
            primaryLabel={primaryButton || statusConfirm}
            primaryAction={() => page.endVisit({ message: 'successFlow', alwaysSend: true, hostBack: true })}
            secondaryLabel={secondaryButton}
            secondaryAction={secondaryButton ? () => page.exit() : undefined}
          />
        ) : (
          <ConfirmationStatus status="pending" />
        )
      }
    </Confirmation>
  )
}
