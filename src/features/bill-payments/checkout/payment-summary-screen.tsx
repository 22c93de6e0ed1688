import { useRef } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { AmountFormatter, shortAmount } from '../../../design-system/money/amount-formatter'
import { blockPressUntil } from '../../../design-system/press/use-press'
import { DetailsCard } from '../../../design-system/result/details-card'
import { CollapsibleHeader } from '../../../design-system/shrinking-header/collapsible-header'
import { delay } from '../../../host-bridge/call-host'
import { useHostReply } from '../../../screen-kit/mutations/use-host-reply'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { ExitConfirmation } from '../exit-confirmation'
import { useMarket } from '../market'
import { feeOf } from './build-payment-summary'
import { parseCheckoutReply, wasRejected } from './checkout-reply'
import { paymentSummaryTexts } from './product-texts'
import { type CheckoutReply, type PaymentSummaryArgs, TransactionConfirmationRouteArgs } from './records'
import { Total } from './total'

/** Summary of a payment. The button opens the host's checkout. */
export default function PaymentSummaryScreen({ input }: { input: PaymentSummaryArgs }) {
  const { product, details, labels, order } = input
  const copy = useCopy(paymentSummaryTexts[product])
  const { page, country } = usePage()
  const { route } = useMarket()
  const fee = feeOf(order)

  const latestReply = useRef<CheckoutReply | 'accepted'>(undefined)
  /** Waits until the user sees this page again, then opens the page that starts the payment. */
  const openConfirmation = async (reply: CheckoutReply) => {
    latestReply.current = 'accepted'
    while (!page.isVisible) await page.untilVisible()
    page.open(route('bill_payments/transaction_confirmation'), {
      argument: new TransactionConfirmationRouteArgs({ ...reply, order, product }),
    })
  }
  const openCheckout = useHostReply('startCheckout', 'goToTransactionConfirmation', params => {
    if (latestReply.current === 'accepted') throw new Error('Another payment intent is already paying this order')
    const reply = parseCheckoutReply(params, order)
    latestReply.current = reply
    if (!wasRejected(reply)) return openConfirmation(reply)
    // The host can reuse the payment intent, or repeat its old reply by mistake. In the second case, a new reply usually follows.
    blockPressUntil(delay(2500).then(() => (reply === latestReply.current ? openConfirmation(reply) : undefined)))
    return false
  })

  /** Disables the button for at least 1.5 seconds, because a second tap would open the checkout twice. */
  const startCheckout = () => {
    latestReply.current = undefined
    return Promise.all([openCheckout(order), delay(1500)])
  }

  return (
    <Screen
      // This back button closes the page immediately. Only the phone's own back button asks for confirmation.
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
          ...details.map(({ label, value }) => [label, value] as const),
          [labels.amount, shortAmount(order.amount, country.currency)],
          [labels.fee, fee === 0 ? labels.free : AmountFormatter(fee, country.currency)],
        ]}
      />
      <ExitConfirmation texts={copy} />
    </Screen>
  )
}
