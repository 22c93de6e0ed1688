import { useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { OpenAmountScreen } from '../../../screen-kit/open-amount-screen'
import { useMarket } from '../market'
import { withAmount } from './build-payment-summary'
import { amountRuleFor, insertLimits } from './package-limits'
import { openAmountTexts } from './product-texts'
import type { OpenAmountRouteArgs } from './records'

/** Page on which the user enters the amount of a gift card or phone top-up. */
export default function OpenAmountPage({ input }: { input: OpenAmountRouteArgs }) {
  const copy = useCopy(openAmountTexts[input.summary.product])
  const { page } = usePage()
  const { route } = useMarket()
  const [text, setText] = useState('')

  return (
    <OpenAmountScreen
      title={input.summary.order.serviceName}
      description={insertLimits(copy.description, input.package)}
      amountLabel={copy.amount}
      rule={amountRuleFor(input.package, copy)}
      text={text}
      onChange={setText}
      continueLabel={copy.continueLabel}
      onContinue={amount =>
        page.open(route('bill_payments/payment_summary'), {
          argument: withAmount(input.summary, amount),
          transition: 'right',
        })
      }
    />
  )
}
