import { useCopy } from '../../../copies/use-copy'
import { LoaderView } from '../../../design-system/feedback/loader-view'
import { joinTexts } from '../../../host-bridge/alerts'
import { errorMessage } from '../../../host-bridge/request-errors'
import { MutationView } from '../../../screen-kit/mutations/mutation-view'
import type { TransactionResult } from '../../../screen-kit/mutations/track-transaction'
import { useMutationOnOpen } from '../../../screen-kit/mutations/use-page-mutation'
import { billsChanged } from '../bills-changed'
import { useMarket } from '../market'
import { pay } from './pay'
import { PaymentResultView, parsePayload } from './payment-result-view'
import { transactionConfirmationTexts } from './product-texts'
import { formatPayee, type TransactionConfirmationRouteArgs } from './records'
import { showPaymentResult } from './show-payment-result'

/** Starts the payment when the page opens, then shows the result. */
export default function TransactionConfirmationScreen({ input }: { input: TransactionConfirmationRouteArgs }) {
  const copy = useCopy(transactionConfirmationTexts[input.product])
  const market = useMarket()
  const payment = useMutationOnOpen<TransactionResult>('bill', mutation => pay(mutation, market, input), {
    confirmed: true,
    invalidates: billsChanged,
    subject: formatPayee(input),
    pendingMessage: joinTexts(copy.pendingTransactionDescription, copy.pendingNotificationText),
    isNeededLater: ({ payload }) => !parsePayload(payload).isEmpty,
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
              {formatPayee(input)}
            </>
          }
        />
      }
      failed={({ error }) => (
        <PaymentResultView args={input} transaction={{ status: 'rejected', message: errorMessage(error, '') }} />
      )}
    >
      {(transaction, isAccepted) => (
        <PaymentResultView args={input} transaction={transaction} isAccepted={isAccepted} />
      )}
    </MutationView>
  )
}
