import { FeedbackScreen } from '../../design-system/feedback/feedback-screen'
import { navigateBackAfter } from '../../host-bridge/host-messages'
import { usePage } from '../../screen-kit/navigation/use-page'
import { Confirmation } from './confirmation'
import type { BulkConfirmationArgs } from './records'
import { bulkConfirmation } from './requests'

export default function BulkResultScreen({ input }: { input: BulkConfirmationArgs }) {
  const { exit } = usePage()

  return (
    <Confirmation request={bulkConfirmation(input)}>
      {({ title, subtitle, image, primaryButton, secondaryButton }) => (
        <FeedbackScreen
          title={title}
          description={subtitle}
          imageUrl={image}
          primaryLabel={primaryButton}
          primaryAction={() => navigateBackAfter('successFlow')}
          secondaryLabel={secondaryButton}
          secondaryAction={secondaryButton ? () => exit() : undefined}
        />
      )}
    </Confirmation>
  )
}
