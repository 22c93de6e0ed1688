import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { AmountFormatter } from '../../../design-system/money/amount-formatter'
import { DetailsCard } from '../../../design-system/result/details-card'
import { sendToHost } from '../../../host-bridge/host-messages'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { TitledListPage } from '../titled-list-page'
import { feeOf } from './build-checkout'
import { paymentSummaryTexts } from './product-texts'
import type { PaymentSummaryArgs } from './records'

/** What will be paid, before the host's checkout takes over. */
export default function PaymentSummaryScreen({ input }: { input: PaymentSummaryArgs }) {
  const { product, facts, labels, order } = input
  const copy = useCopy(paymentSummaryTexts[product])
  const { currency } = usePage().country
  const fee = feeOf(order)

  return (
    <TitledListPage
      title={copy.title}
      description={copy.description}
      footer={<DsButton onPress={() => sendToHost('startCheckout', order)}>{copy.continueLabel}</DsButton>}
    >
      <DetailsCard
        large
        details={{
          ...Object.fromEntries(facts.map(({ label, value }) => [label, value])),
          [labels.amount]: AmountFormatter(order.amount, currency),
          [labels.fee]: fee === 0 ? labels.free : AmountFormatter(fee, currency),
          [labels.total]: AmountFormatter(order.amountWithTaxes, currency),
        }}
      />
    </TitledListPage>
  )
}
