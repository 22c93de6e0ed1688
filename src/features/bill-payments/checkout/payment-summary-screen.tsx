import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { AmountFormatter, shortAmount } from '../../../design-system/money/amount-formatter'
import { DetailsCard } from '../../../design-system/result/details-card'
import { CollapsibleHeader } from '../../../design-system/shrinking-header/collapsible-header'
import { delay } from '../../../host-bridge/call-host'
import { useHostReply } from '../../../screen-kit/mutations/use-host-reply'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { useEdition } from '../edition'
import { ExitConfirmation } from '../exit-confirmation'
import { feeOf } from './build-checkout'
import { parseCheckoutReply } from './checkout-reply'
import { paymentSummaryTexts } from './product-texts'
import { type CheckoutReply, type PaymentSummaryArgs, TransactionConfirmationRouteArgs } from './records'
import { Total } from './total'

/** What will be paid, to whom and for what. The host's checkout takes it from here, and its word starts the payment. */
export default function PaymentSummaryScreen({ input }: { input: PaymentSummaryArgs }) {
  const { product, facts, labels, order } = input
  const copy = useCopy(paymentSummaryTexts[product])
  const { page, country } = usePage()
  const { route } = useEdition()
  const fee = feeOf(order)

  /** The user has paid. Where the host shows another page by then, that isn't lost. */
  const confirm = async (answer: CheckoutReply) => {
    while (!page.isCurrent) await page.untilVisible()
    page.open(route('bill_payments/transaction_confirmation'), {
      argument: new TransactionConfirmationRouteArgs({ ...answer, order, product }),
    })
  }
  const checkOut = useHostReply('startCheckout', 'goToTransactionConfirmation', params => {
    const answer = parseCheckoutReply(params, order)
    return answer !== undefined && confirm(answer)
  })

  /** On a slow phone the checkout takes its time to come up, and impatient fingers would ask for another one. */
  const startCheckout = () => Promise.all([checkOut(order), delay(1500)])

  return (
    <Screen
      // The arrow just goes back; the system's back is easily pressed by mistake.
      header={<CollapsibleHeader title={copy.title} subtitle={copy.description} onBack={() => page.close()} />}
      footer={
        <>
          <Total label={labels.total}>{shortAmount(order.amountWithTaxes, country.currency)}</Total>
          <DsButton onPress={startCheckout}>{copy.continueLabel}</DsButton>
        </>
      }
    >
      <DetailsCard
        large
        details={[
          ...facts.map(({ label, value }) => [label, value] as const),
          [labels.amount, shortAmount(order.amount, country.currency)],
          [labels.fee, fee === 0 ? labels.free : AmountFormatter(fee, country.currency)],
        ]}
      />
      <ExitConfirmation texts={copy} />
    </Screen>
  )
}
