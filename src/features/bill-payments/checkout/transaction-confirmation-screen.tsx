import { useCopy } from '../../../copies/use-copy'
import { LoaderView } from '../../../design-system/feedback/loader-view'
import { errorMessage } from '../../../host-bridge/request-errors'
import { MutationView } from '../../../screen-kit/mutations/mutation-view'
import type { TransactionResult } from '../../../screen-kit/mutations/track-transaction'
import { useMutationOnOpen } from '../../../screen-kit/mutations/use-page-mutation'
import { billsChanged } from '../bills-changed'
import { useMarket } from '../market'
import { pay } from './pay'
import { transactionConfirmationTexts } from './product-texts'
import { payeeOf, type TransactionConfirmationRouteArgs } from './records'
import { showPaymentResult } from './show-payment-result'
import { Voucher } from './voucher'

/** Starts the payment when the page opens, then shows the result. */
export default function TransactionConfirmationScreen({ input }: { input: TransactionConfirmationRouteArgs }) {
  const copy = useCopy(transactionConfirmationTexts[input.product])
  const market = useMarket()
  const payment = useMutationOnOpen<TransactionResult>(mutation => pay(mutation, market, input), {
    confirmed: true,
    invalidates: billsChanged,
    onSuccessAfterClose: transaction => showPaymentResult(copy, input, transaction),
  })

  return (
    <MutationView
      mutation={payment}
      loading={
        <LoaderView
          title={copy.loadingTitle}
          subtitle={
            <>
              {copy.loadingSubtitle}
              <br />
              <br />
              {payeeOf(input)}
            </>
          }
        />
      }
      failed={({ error }) => (
        <Voucher args={input} transaction={{ status: 'rejected', message: errorMessage(error, '') }} />
      )}
    >
      {transaction => <Voucher args={input} transaction={transaction} />}
    </MutationView>
  )
}
