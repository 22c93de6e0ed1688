import { useCopy } from '../../copies/use-copy'
import { FeedbackScreen } from '../../design-system/feedback/feedback-screen'
import { LoaderView } from '../../design-system/feedback/loader-view'
import { showSuccessAlert } from '../../host-bridge/alerts'
import { track } from '../../host-bridge/tracking'
import { MutationView } from '../../screen-kit/mutations/mutation-view'
import { useMutationOnOpen } from '../../screen-kit/mutations/use-page-mutation'
import { blockExit, leaveWithMessage } from '../../screen-kit/navigation/exit'
import { useExitHandler, usePage, useTrackView } from '../../screen-kit/navigation/use-page'
import { PendingLoanCopies } from './copies'
import { deviceHeaders } from './device-headers'
import { useEdition } from './edition'
import { events } from './events'
import type { LoanConfirmationRequest, LoanConfirmationResult } from './records'
import { loanConfirmation } from './requests'
import styles from './summary-screen.module.css'

/** Takes the loan as soon as it is opened, and shows what came of it. It is ordered once, and never again. */
export default function LoanSummaryScreen({ input: chosen }: { input: LoanConfirmationRequest }) {
  const edition = useEdition()
  const copy = useCopy(edition.copies.summary)
  const pending = useCopy(PendingLoanCopies)
  useExitHandler(blockExit) // until this screen was there, nothing was ordered and one could go back
  const loan = useMutationOnOpen<LoanConfirmationResult>(
    async mutation =>
      mutation.send(loanConfirmation(edition, chosen, edition.sendsDeviceInfo ? await deviceHeaders() : undefined)),
    // Who doesn't read that it was granted borrows again.
    { onSuccessAfterClose: ({ title, subtitle }) => showSuccessAlert([title, subtitle].filter(Boolean).join(' · ')) },
  )

  return (
    <MutationView
      mutation={loan}
      loading={<LoaderView title={copy.progressTitle} subtitle={copy.progressSubtitle} />}
      failed={({ state }) =>
        state === 'rejected' ? (
          <Outcome
            viewed={events.errorViewed}
            title={copy.errorTitle}
            description={copy.errorSubtitle}
            imageKey="ZELPY-PERSONAL-LOANS-ERROR"
            button={copy.errorPrimaryActionText}
          />
        ) : (
          <Outcome
            title={pending.title}
            description={pending.subtitle}
            imageKey="ZELPY-PERSONAL-LOANS-INFORMATION"
            button={pending.finish}
          />
        )
      }
    >
      {result => (
        <Outcome
          viewed={events.successViewed}
          title={result.title}
          description={result.subtitle}
          imageKey="ZELPY-PERSONAL-LOANS-SUCCESS"
          button={result.primaryActionText}
        />
      )}
    </MutationView>
  )
}

interface OutcomeProps {
  readonly viewed?: string
  readonly title: string
  readonly description: string
  readonly imageKey: string
  readonly button: string
}

function Outcome({ viewed, button, ...feedback }: OutcomeProps) {
  const { page } = usePage()
  const { messages } = useEdition()
  useTrackView(viewed)
  const finish = () => {
    track(events.summarySubmitted)
    return leaveWithMessage(messages.close)(page)
  }
  return (
    <div className={styles.outcome}>
      <FeedbackScreen {...feedback} primaryLabel={button} primaryAction={finish} />
    </div>
  )
}
