import { useCopy } from '../../../copies/use-copy'
import { LoaderView } from '../../../design-system/feedback/loader-view'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { useOpeningOrder } from '../../../screen-kit/order'
import { FailedAttempt, OrderOutcome } from '../../../screen-kit/order-outcome'
import { PocketsCommonErrorCopies } from '../copies'
import { trackFailure } from '../events'
import { showAllPockets } from '../show-all-pockets'
import { moneyFlow } from './money-flow'
import { moneyMoves } from './money-moves'
import type { PocketTransactionArgs } from './records'
import { transact } from './transact'
import { Voucher } from './voucher'

/** Moves the money as soon as it is opened, and shows what came of it. */
export default function TransactionScreen({ input }: { input: PocketTransactionArgs }) {
  const { page } = usePage()
  const transaction = useOpeningOrder(() => transact(input, page), { repeatable: true })
  const failed = useCopy(PocketsCommonErrorCopies)
  const copy = moneyMoves[input.kind].useTransactionTexts()

  return (
    <OrderOutcome
      of={transaction}
      loading={<LoaderView title={copy.titleLoading} subtitle={copy.subtitleLoading} />}
      failed={failure => (
        <FailedAttempt
          failure={failure}
          attempts={moneyFlow}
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
