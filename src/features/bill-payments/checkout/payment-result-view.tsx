import { useMemo, useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsIcon } from '../../../design-system/icons/ds-icon'
import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'
import { AmountFormatter } from '../../../design-system/money/amount-formatter'
import { DetailsCard } from '../../../design-system/result/details-card'
import { TransactionResultView } from '../../../design-system/result/transaction-result-view'
import { SheetContainer } from '../../../design-system/sheet/sheet-container'
import { TaggedRichText } from '../../../design-system/text/tagged-rich-text'
import { logError } from '../../../host-bridge/logger'
import { parseJson } from '../../../records'
import { saveScreenshot, shareScreenshot, useScreenshotRef } from '../../../screen-kit/capture/screenshot'
import { MutationCopies } from '../../../screen-kit/copies'
import type { TransactionResult } from '../../../screen-kit/mutations/track-transaction'
import { useBackHandler, usePage } from '../../../screen-kit/navigation/use-page'
import styles from './payment-result-view.module.css'
import { transactionConfirmationTexts } from './product-texts'
import { PurchasedCodes } from './purchased-codes'
import { formatPayee, GiftCardResult, type TransactionConfirmationRouteArgs } from './records'

interface Props {
  readonly args: TransactionConfirmationRouteArgs
  readonly transaction: TransactionResult
  /** False if the backend may not have received the payment. */
  readonly isAccepted?: boolean
}

/** The result of a payment. Closing the page returns to the host. */
export function PaymentResultView({ args, transaction: { status, message, payload }, isAccepted = true }: Props) {
  const result = useMemo(() => parsePayload(payload), [payload])
  const { order, product } = args
  const copy = useCopy(transactionConfirmationTexts[product])
  const { unknown } = useCopy(MutationCopies)
  const { country, page } = usePage()
  const screenshotRef = useScreenshotRef<HTMLElement>()
  const [isSharing, setSharing] = useState(false)

  const outcome = outcomes[status]
  const pendingMessage = isAccepted ? copy.pendingNotificationText : unknown
  const details = result.details.map(({ label, value }) => [label, value] as const)
  const leave = () => page.endVisit()
  useBackHandler(leave)
  const closeSheetAnd = (run: () => unknown) => () => {
    setSharing(false)
    return run()
  }

  return (
    <>
      <TransactionResultView
        ref={screenshotRef}
        status={outcome}
        serviceName={copy.serviceName}
        amount={AmountFormatter(order.amountWithTaxes, country.currency)}
        statusText={copy[`${outcome}TransactionDescription`]}
        bannerText={outcome === 'pending' ? pendingMessage : message}
        primaryLabel={copy.primaryButtonText}
        primaryAction={leave}
        secondaryLabel={copy.secondaryButtonText}
        secondaryAction={leave}
        onClose={leave}
        onShare={() => setSharing(true)}
      >
        <PurchasedCodes product={product} result={result} />
        {details.length === 0 && <p className={styles.payee}>{formatPayee(args)}</p>}
        <DetailsCard className={styles.details} details={details} />
        <Terms result={result} />
      </TransactionResultView>

      <SheetContainer floating open={isSharing} onClose={() => setSharing(false)} title={copy.shareVoucher}>
        <ListItem
          paddingInline="0px"
          leading={<DsIcon name="upload" />}
          onPress={closeSheetAnd(() => shareScreenshot(screenshotRef.current, copy.shareVoucher))}
        >
          <ListItemText>{copy.contactList}</ListItemText>
        </ListItem>
        <ListItem
          paddingInline="0px"
          divider={false}
          leading={<DsIcon name="download" />}
          onPress={closeSheetAnd(() => saveScreenshot(screenshotRef.current, copy.sharedImageMessage))}
        >
          <ListItemText>{copy.downloadVoucher}</ListItemText>
        </ListItem>
      </SheetContainer>
    </>
  )
}

export const Terms = ({ result: { terms } }: { result: GiftCardResult }) =>
  terms && (
    <p className={styles.terms}>
      <TaggedRichText text={terms} />
    </p>
  )

/** Parses the purchased codes. Returns an empty result if they are invalid, because the payment itself has succeeded. */
export function parsePayload(payload: unknown) {
  try {
    return typeof payload === 'string' ? parseJson(GiftCardResult, payload) : GiftCardResult.parse(payload ?? {})
  } catch (error) {
    logError('Voucher', error)
    return new GiftCardResult()
  }
}

/** Maps each transaction status to the result that the user sees. */
export const outcomes = {
  pending: 'pending',
  approved: 'approved',
  rejected: 'rejected',
  canceled: 'rejected',
  serverError: 'rejected',
} as const
