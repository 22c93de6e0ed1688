import { useCopy, useTexts } from '../../../copies/use-copy'
import { LoaderView } from '../../../design-system/feedback/loader-view'
import { AmountFormatter } from '../../../design-system/money/amount-formatter'
import { joinTexts, showResultAlert } from '../../../host-bridge/alerts'
import { errorMessage } from '../../../host-bridge/request-errors'
import { MutationView } from '../../../screen-kit/mutations/mutation-view'
import { useMutationOnOpen } from '../../../screen-kit/mutations/use-page-mutation'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { CreatePocketsTransactionModuleCopies, SummaryDetailStatusCopies } from '../copies'
import { trackFailure } from '../events'
import { PocketFailureView } from '../pocket-failure-view'
import { openPocketList } from '../pocket-navigation'
import { pocketsChanged } from '../pockets-changed'
import { usePocket } from '../selected-pocket'
import { applyTransfer } from './apply-transfer'
import type { PocketTransactionArgs, PocketTransactionStatus } from './records'
import { sendTransfer, transferKeyInput } from './send-transfer'
import { transferConfigs } from './transfer-configs'
import { transferFlow } from './transfer-flow'
import { Voucher } from './voucher'

/** Submits the transfer when the page opens, then shows the result. */
export default function TransactionScreen({ input }: { input: PocketTransactionArgs }) {
  const { page, country } = usePage()
  const { update } = usePocket(input.pocket)
  const { keys, attempts } = transferFlow.get(page)
  const copy = transferConfigs[input.kind].transactionTexts(useTexts())
  const outcomes = useCopy(SummaryDetailStatusCopies)
  const subject = joinTexts(copy.title, input.pocketName, AmountFormatter(input.amount, country.currency))
  const { pocketErrorDescription, pocketPendingDescription } = useCopy(CreatePocketsTransactionModuleCopies)
  const transaction = useMutationOnOpen<PocketTransactionStatus>(
    'pocketTransfer',
    async mutation => {
      const status = await sendTransfer(
        mutation,
        input.with({ traceabilityId: keys.keyFor(mutation, transferKeyInput(input)) }),
      )
      attempts.count = 1
      // Shows the new balance without waiting for the refetch.
      if (status.outcome === 'approved') update(pocket => applyTransfer(input.with({ pocket })))
      return status
    },
    {
      invalidates: pocketsChanged,
      subject,
      pendingMessage: pocketPendingDescription,
      onSuccessAfterClose: ({ outcome }) => showResultAlert(outcome === 'approved', subject, outcomes[outcome]),
    },
  )

  return (
    <MutationView
      mutation={transaction}
      loading={<LoaderView title={copy.titleLoading} subtitle={copy.subtitleLoading} />}
      failed={failure => (
        <PocketFailureView
          failure={failure}
          attempts={attempts}
          rejectedMessage={({ error }) => errorMessage(error, pocketErrorDescription)}
          retry={transaction.retry}
          exit={() => openPocketList(page, 'right')}
          onFailed={failure =>
            trackFailure(failure, {
              SERVICE_URL: 'banking-accounts/account-pocket/device/CO/pocket/transaction/', // analytics expects CO for all countries
              ORIGIN_FLOW: 'POCKETS_TRANSACTION',
              TRACEABILITY_ID: input.traceabilityId,
            })
          }
        />
      )}
    >
      {(status, isAccepted) => <Voucher args={input} status={status} isAccepted={isAccepted} />}
    </MutationView>
  )
}
