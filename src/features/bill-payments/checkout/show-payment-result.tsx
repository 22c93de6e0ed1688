import type { CopyTexts } from '../../../copies/define-copies'
import { useCopy } from '../../../copies/use-copy'
import { DetailsCard } from '../../../design-system/result/details-card'
import { showErrorAlert, showSuccessAlert } from '../../../host-bridge/alerts'
import { showUntilDismissed } from '../../../screen-kit/mutations/show-until-dismissed'
import type { TransactionResult } from '../../../screen-kit/mutations/track-transaction'
import { VoucherCodeCopies } from '../gift-cards-copies'
import type { transactionConfirmationTexts } from './product-texts'
import { type CheckoutProduct, type GiftCardResult, payeeOf, type TransactionConfirmationRouteArgs } from './records'
import styles from './show-payment-result.module.css'
import { outcomes, parsePayload, Terms } from './voucher'
import { Codes } from './voucher-codes'

type Texts = CopyTexts<(typeof transactionConfirmationTexts)[CheckoutProduct]>

/**
 * Shows the result of a payment whose page has closed. Purchased codes stay visible until the user dismisses them, because no other page
 * shows them.
 */
export function showPaymentResult(
  copy: Texts,
  args: TransactionConfirmationRouteArgs,
  { status, message, payload }: TransactionResult,
) {
  const outcome = outcomes[status]
  const title = copy[`${outcome}TransactionDescription`]
  const payee = payeeOf(args)
  const result = parsePayload(payload)
  if (outcome === 'approved' && !result.isEmpty) {
    const content = <ShortVoucher copy={copy} payee={payee} result={result} />
    return showUntilDismissed({ title, content, closeLabel: copy.primaryButtonText })
  }
  const show = outcome === 'approved' ? showSuccessAlert : showErrorAlert
  return show([title, payee, message].filter(Boolean).join(' · '))
}

function ShortVoucher({ copy, payee, result }: { copy: Texts; payee: string; result: GiftCardResult }) {
  // Gift cards have their own texts for codes. Other products use the default texts.
  const texts = { ...useCopy(VoucherCodeCopies), ...copy }
  return (
    <div className={styles.content}>
      <p>{payee}</p>
      {result.hasCode && <Codes copy={texts} result={result} />}
      <DetailsCard details={result.details.map(({ label, value }) => [label, value])} />
      <Terms result={result} />
    </div>
  )
}
