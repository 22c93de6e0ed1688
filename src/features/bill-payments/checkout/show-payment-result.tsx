import type { CopyTexts } from '../../../copies/define-copies'
import { useCopy } from '../../../copies/use-copy'
import { DetailsCard } from '../../../design-system/result/details-card'
import { showResultAlert } from '../../../host-bridge/alerts'
import { showUntilDismissed } from '../../../screen-kit/mutations/show-until-dismissed'
import type { TransactionResult } from '../../../screen-kit/mutations/track-transaction'
import { PurchasedCodeCopies } from '../gift-cards-copies'
import { outcomes, parsePayload, Terms } from './payment-result-view'
import type { transactionConfirmationTexts } from './product-texts'
import { Codes } from './purchased-codes'
import {
  type CheckoutProduct,
  formatPayee,
  type GiftCardResult,
  type TransactionConfirmationRouteArgs,
} from './records'
import styles from './show-payment-result.module.css'

type Texts = CopyTexts<(typeof transactionConfirmationTexts)[CheckoutProduct]>

/** Shows the result of a payment after the user has left the page. Purchased codes stay visible until the user dismisses them. */
export function showPaymentResult(
  copy: Texts,
  args: TransactionConfirmationRouteArgs,
  { status, message, payload }: TransactionResult,
) {
  const outcome = outcomes[status]
  const title = copy[`${outcome}TransactionDescription`]
  const payee = formatPayee(args)
  const result = parsePayload(payload)
  if (outcome === 'approved' && !result.isEmpty) {
    const content = <PaymentResultDetails copy={copy} payee={payee} result={result} />
    return showUntilDismissed({ title, content, closeLabel: copy.primaryButtonText })
  }
  return showResultAlert(outcome === 'approved', title, payee, message)
}

function PaymentResultDetails({ copy, payee, result }: { copy: Texts; payee: string; result: GiftCardResult }) {
  // For gift cards, `copy` overrides the default texts.
  const texts = { ...useCopy(PurchasedCodeCopies), ...copy }
  return (
    <div className={styles.content}>
      <p>{payee}</p>
      {result.hasCode && <Codes copy={texts} result={result} />}
      <DetailsCard details={result.details.map(({ label, value }) => [label, value])} />
      <Terms result={result} />
    </div>
  )
}
