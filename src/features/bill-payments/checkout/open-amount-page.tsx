import { useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { AmountInputRule } from '../../../design-system/amount-entry/amount-input-rule'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { OpenAmountScreen } from '../../../screen-kit/open-amount-screen'
import { useEdition } from '../edition'
import { withAmount } from './build-checkout'
import { openAmountTexts } from './product-texts'
import type { OpenAmountRouteArgs, TopUpPackageModel } from './records'

/** Asks how much a top-up without a fixed price shall be. */
export default function OpenAmountPage({ input }: { input: OpenAmountRouteArgs }) {
  const copy = useCopy(openAmountTexts[input.summary.product])
  const { page } = usePage()
  const { route } = useEdition()
  const [text, setText] = useState('')

  return (
    <OpenAmountScreen
      title={input.summary.order.serviceName}
      description={withLimits(copy.description, input.package)}
      amountLabel={copy.amount}
      rule={amountRuleOf(input.package, copy)}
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

/** Which amounts a package takes. A limit that is absent, or no number, doesn't limit. */
export const amountRuleOf = (
  limits: TopUpPackageModel,
  texts: { readonly multipleErrorMessage: string; readonly rangeAmountErrorMessage: string },
) =>
  new AmountInputRule({
    minimum: limitOr(0, limits.minAmount),
    maximum: limitOr(Number.MAX_VALUE, limits.maxAmount),
    step: limitOr(0, limits.iteration),
    multipleError: withLimits(texts.multipleErrorMessage, limits),
    rangeError: withLimits(texts.rangeAmountErrorMessage, limits),
    decimalsAllowed: true,
  })

/** The texts take the limits as the package has them. */
export const withLimits = (text: string, { minAmount = '', maxAmount = '', iteration = '' }: TopUpPackageModel) =>
  text
    .replaceAll('__MULTIPLE__', () => iteration)
    .replaceAll('__MINAMOUNT__', () => minAmount)
    .replaceAll('__MAXAMOUNT__', () => maxAmount)

function limitOr(otherwise: number, text: string | undefined) {
  const limit = text?.trim() ? Number(text) : Number.NaN
  return Number.isFinite(limit) ? limit : otherwise
}
