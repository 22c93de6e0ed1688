import { useCopy } from '../../../copies/use-copy'
import { LoaderView } from '../../../design-system/feedback/loader-view'
import { wordsFor } from '../../../host-bridge/request-errors'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { useOpeningOrder } from '../../../screen-kit/order'
import { OrderOutcome } from '../../../screen-kit/order-outcome'
import { billsChanged } from '../bills-changed'
import { useEdition } from '../edition'
import { type Payment, pay } from './pay'
import { transactionConfirmationTexts } from './product-texts'
import { GiftCardResult, payeeOf, type TransactionConfirmationRouteArgs } from './records'
import { Voucher } from './voucher'

/** Pays as soon as it is opened, and shows what came of it. */
export default function TransactionConfirmationScreen({ input }: { input: TransactionConfirmationRouteArgs }) {
  const copy = useCopy(transactionConfirmationTexts[input.product])
  const edition = useEdition()
  const { page } = usePage()
  const payment = useOpeningOrder<Payment>((_, amend) => pay(edition, input, page, amend), {
    changes: billsChanged,
    hasChanged: ({ status }) => (status === 'pending' ? undefined : true),
  })
  const result = new GiftCardResult()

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
      failed={({ state, error }) => (
        <Voucher
          args={input}
          payment={
            state === 'refused'
              ? { status: 'rejected', message: wordsFor(error, ''), result }
              : { status: 'pending', message: '', result }
          }
        />
      )}
    >
      {payment => <Voucher args={input} payment={payment} />}
    </OrderOutcome>
  )
}
