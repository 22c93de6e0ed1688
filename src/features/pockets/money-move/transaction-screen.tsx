import { LoaderView } from '../../../design-system/feedback/loader-view'
import { pop } from '../../../screen-kit/navigation/navigator'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { useOrder } from '../../../screen-kit/use-order'
import { AttemptOutcome } from '../attempt-outcome'
import { trackFailure } from '../events'
import { showAllPockets } from '../routes'
import { moneyFlow } from './money-flow'
import { moneyMoves } from './money-moves'
import type { PocketTransactionArgs } from './records'
import { transact } from './transact'
import { Voucher } from './voucher'

/** Moves the money as soon as it is opened, and shows what came of it. */
export default function TransactionScreen({ input }: { input: PocketTransactionArgs }) {
  const { page } = usePage()
  const transaction = useOrder(() => transact(input, page))
  const copy = moneyMoves[input.kind].useTransactionTexts()

  return (
    <AttemptOutcome
      of={transaction}
      loading={<LoaderView title={copy.titleLoading} subtitle={copy.subtitleLoading} />}
      attempts={moneyFlow}
      subtitle={failure => failure.message}
      onRetry={pop}
      onLeave={showAllPockets}
      onFailed={failure =>
        trackFailure(failure, {
          SERVICE_URL: 'banking-accounts/account-pocket/device/CO/pocket/transaction/', // so in every country
          ORIGIN_FLOW: 'POCKETS_TRANSACTION',
          TRACEABILITY_ID: input.traceabilityId,
        })
      }
    >
      {status => <Voucher args={input} status={status} />}
    </AttemptOutcome>
  )
}
