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
 * What came of a payment, for whoever has gone on to other pages. What it has brought would have stood on its voucher alone, so they have it
 * until they close it.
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
  // Only gift cards have texts of their own about codes.
  const words = { ...useCopy(VoucherCodeCopies), ...copy }
  return (
    <div className={styles.parts}>
      <p>{payee}</p>
      {result.hasCode && <Codes copy={words} result={result} />}
      <DetailsCard details={result.details.map(({ label, value }) => [label, value])} />
      <Terms of={result} />
    </div>
  )
}
