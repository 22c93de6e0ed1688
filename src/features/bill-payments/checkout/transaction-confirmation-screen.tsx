import { useCopy } from '../../../copies/use-copy'
import { LoaderView } from '../../../design-system/feedback/loader-view'
import { wordsFor } from '../../../host-bridge/request-errors'
import { OrderOutcome } from '../../../screen-kit/orders/order-outcome'
import type { TransactionEnd } from '../../../screen-kit/orders/track-transaction'
import { useOpeningOrder } from '../../../screen-kit/orders/use-order'
import { billsChanged } from '../bills-changed'
import { useEdition } from '../edition'
import { pay } from './pay'
import { tellPayment } from './payment-elsewhere'
import { transactionConfirmationTexts } from './product-texts'
import { payeeOf, type TransactionConfirmationRouteArgs } from './records'
import { Voucher } from './voucher'

/** Pays as soon as it is opened, and shows what came of it. */
export default function TransactionConfirmationScreen({ input }: { input: TransactionConfirmationRouteArgs }) {
  const copy = useCopy(transactionConfirmationTexts[input.product])
  const edition = useEdition()
  const payment = useOpeningOrder<TransactionEnd>(order => pay(order, edition, input), {
    isPaid: true,
    changes: billsChanged,
    tellElsewhere: end => tellPayment(copy, input, end),
  })

  return (
    <OrderOutcome
      of={payment}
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
      failed={({ error }) => <Voucher args={input} end={{ status: 'rejected', message: wordsFor(error, '') }} />}
    >
      {end => <Voucher args={input} end={end} />}
    </OrderOutcome>
  )
}
