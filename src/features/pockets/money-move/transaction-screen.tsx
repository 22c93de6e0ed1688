import { useCopy } from '../../../copies/use-copy'
import { LoaderView } from '../../../design-system/feedback/loader-view'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { FailedAttempt, OrderOutcome } from '../../../screen-kit/orders/order-outcome'
import { useOpeningOrder } from '../../../screen-kit/orders/use-order'
import { PocketsCommonErrorCopies } from '../copies'
import { trackFailure } from '../events'
import { usePocket } from '../open-pocket'
import { pocketsChanged } from '../pockets-changed'
import { showAllPockets } from '../show-all-pockets'
import { moneyFlow } from './money-flow'
import { moneyMoves } from './money-moves'
import { pocketAfter } from './pocket-after'
import { type PocketTransactionArgs, type PocketTransactionStatus, wishFor } from './records'
import { transact } from './transact'
import { Voucher } from './voucher'

/** Moves the money as soon as it is opened, and shows what came of it. */
export default function TransactionScreen({ input }: { input: PocketTransactionArgs }) {
  const { page } = usePage()
  const { change } = usePocket(input.pocket)
  const attempts = moneyFlow.of(page)
  const transaction = useOpeningOrder<PocketTransactionStatus>(
    async order => {
      const status = await transact(order, input.with({ traceabilityId: attempts.idFor(order, wishFor(input)) }))
      // Seen at once, until the pocket has been read anew.
      if (status.outcome === 'approved') change(pocket => pocketAfter(input.with({ pocket })))
      return status
    },
    { repeatable: true, changes: pocketsChanged },
  )
  const failed = useCopy(PocketsCommonErrorCopies)
  const copy = moneyMoves[input.kind].useTransactionTexts()

  return (
    <OrderOutcome
      of={transaction}
      loading={<LoaderView title={copy.titleLoading} subtitle={copy.subtitleLoading} />}
      failed={failure => (
        <FailedAttempt
          failure={failure}
          attempts={attempts}
          texts={failed}
          subtitle={({ message }) => message}
          onRetry={() => page.close()}
          onLeave={() => showAllPockets(page, 'right')}
          onFailed={failure =>
            trackFailure(failure, {
              SERVICE_URL: 'banking-accounts/account-pocket/device/CO/pocket/transaction/', // so in every country
              ORIGIN_FLOW: 'POCKETS_TRANSACTION',
              TRACEABILITY_ID: input.traceabilityId,
            })
          }
        />
      )}
    >
      {status => <Voucher args={input} status={status} />}
    </OrderOutcome>
  )
}
