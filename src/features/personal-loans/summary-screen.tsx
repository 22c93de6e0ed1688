import { useCopy } from '../../copies/use-copy'
import { FeedbackScreen } from '../../design-system/feedback/feedback-screen'
import { LoaderView } from '../../design-system/feedback/loader-view'
import { AmountFormatter } from '../../design-system/money/amount-formatter'
import { joinTexts, showSuccessAlert } from '../../host-bridge/alerts'
import { track } from '../../host-bridge/tracking'
import { MutationView } from '../../screen-kit/mutations/mutation-view'
import { useMutationOnOpen } from '../../screen-kit/mutations/use-page-mutation'
import { useBackHandler, usePage, useTrackView } from '../../screen-kit/navigation/use-page'
import { PendingLoanCopies } from './copies'
import { deviceHeaders } from './device-headers'
import { events } from './events'
import { useMarket } from './market'
import type { LoanConfirmationRequest, LoanConfirmationResult } from './records'
import { loanConfirmation } from './requests'
import styles from './summary-screen.module.css'

/** Takes out the loan when the page opens, then shows the result. There is no retry, to avoid a second loan. */
export default function LoanSummaryScreen({ input: loan }: { input: LoanConfirmationRequest }) {
  const market = useMarket()
  const copy = useCopy(market.copies.summary)
  const { country } = usePage()
  const pending = useCopy(PendingLoanCopies)
  useBackHandler('disabled') // the user can't go back once the request for the loan is sent
  const confirmation = useMutationOnOpen<LoanConfirmationResult | 'pending'>(
    'loan',
    async mutation => {
      mutation.setPendingData('pending')
      return mutation.send(loanConfirmation(market, loan, market.sendsDeviceInfo ? await deviceHeaders() : undefined))
    },
    {
      subject: joinTexts(copy.progressTitle, AmountFormatter(loan.amount, country.currency)),
      onSuccessAfterClose: result => result !== 'pending' && showSuccessAlert(joinTexts(result.title, result.subtitle)),
    },
  )

  return (
    <MutationView
      mutation={confirmation}
      loading={<LoaderView title={copy.progressTitle} subtitle={copy.progressSubtitle} />}
      failed={() => (
        <Result
          viewed={events.errorViewed}
          title={copy.errorTitle}
          description={copy.errorSubtitle}
          imageKey="ZELPY-PERSONAL-LOANS-ERROR"
          button={copy.errorPrimaryActionText}
        />
      )}
    >
      {result =>
        result === 'pending' ? (
          <Result
            title={pending.title}
            description={pending.subtitle}
            imageKey="ZELPY-PERSONAL-LOANS-INFORMATION"
            button={pending.finish}
          />
        ) : (
          <Result
            viewed={events.successViewed}
            title={result.title}
            description={result.subtitle}
            imageKey="ZELPY-PERSONAL-LOANS-SUCCESS"
            button={result.primaryActionText}
          />
        )
      }
    </MutationView>
  )
}

interface ResultProps {
  readonly viewed?: string
  readonly title: string
  readonly description: string
  readonly imageKey: string
  readonly button: string
}

function Result({ viewed, button, ...feedback }: ResultProps) {
  const { page } = usePage()
  const { messages } = useMarket()
  useTrackView(viewed)
  const finish = () => {
    track(events.summarySubmitted)
    return page.endVisit({ message: messages.close })
  }
  return (
    <div className={styles.result}>
      <FeedbackScreen {...feedback} primaryLabel={button} primaryAction={finish} />
    </div>
  )
}
