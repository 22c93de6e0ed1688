import { useEffect, useMemo, useState } from 'react'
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
import type { TransactionResult } from '../../../screen-kit/mutations/track-transaction'
import { blockExit, leaveModule } from '../../../screen-kit/navigation/exit'
import { useExitHandler, usePage } from '../../../screen-kit/navigation/use-page'
import { transactionConfirmationTexts } from './product-texts'
import { GiftCardResult, payeeOf, type TransactionConfirmationRouteArgs } from './records'
import styles from './voucher.module.css'
import { VoucherCodes } from './voucher-codes'

interface Props {
  readonly args: TransactionConfirmationRouteArgs
  readonly transaction: TransactionResult
}

/** What came of a payment. Every way out leads back to the host. */
export function Voucher({ args, transaction: { status, message, payload } }: Props) {
  const result = useMemo(() => parsePayload(payload), [payload])
  const { order, product } = args
  const copy = useCopy(transactionConfirmationTexts[product])
  const { country, page } = usePage()
  const voucher = useScreenshotRef<HTMLElement>()
  const [isSharing, setSharing] = useState(false)

  // It comes by itself, maybe to who is just going back. What it has brought stands nowhere else.
  const [isRead, setRead] = useState(result.isEmpty)
  useEffect(() => {
    const timer = setTimeout(() => setRead(true), 1000)
    return () => clearTimeout(timer)
  }, [])
  useExitHandler(isRead ? leaveModule() : blockExit)

  const outcome = outcomes[status]
  const details = result.details.map(({ label, value }) => [label, value] as const)
  const leave = () => leaveModule()(page)
  const afterSheet = (run: () => unknown) => () => {
    setSharing(false)
    return run()
  }

  return (
    <>
      <TransactionResultView
        ref={voucher}
        status={outcome}
        serviceName={copy.serviceName}
        amount={AmountFormatter(order.amountWithTaxes, country.currency)}
        statusText={copy[`${outcome}TransactionDescription`]}
        bannerText={outcome === 'pending' ? copy.pendingNotificationText : message}
        primaryLabel={copy.primaryButtonText}
        primaryAction={leave}
        secondaryLabel={copy.secondaryButtonText}
        secondaryAction={leave}
        onClose={leave}
        onShare={() => setSharing(true)}
      >
        <VoucherCodes product={product} result={result} />
        {details.length === 0 && <p className={styles.payee}>{payeeOf(args)}</p>}
        <DetailsCard className={styles.details} details={details} />
        <Terms of={result} />
      </TransactionResultView>

      <SheetContainer floating open={isSharing} onClose={() => setSharing(false)} title={copy.shareVoucher}>
        <ListItem
          paddingInline="0px"
          leading={<DsIcon name="upload" />}
          onPress={afterSheet(() => shareScreenshot(voucher.current, copy.shareVoucher))}
        >
          <ListItemText>{copy.contactList}</ListItemText>
        </ListItem>
        <ListItem
          paddingInline="0px"
          divider={false}
          leading={<DsIcon name="download" />}
          onPress={afterSheet(() => saveScreenshot(voucher.current, copy.sharedImageMessage))}
        >
          <ListItemText>{copy.downloadVoucher}</ListItemText>
        </ListItem>
      </SheetContainer>
    </>
  )
}

export const Terms = ({ of: { terms } }: { of: GiftCardResult }) =>
  terms && (
    <p className={styles.terms}>
      <TaggedRichText text={terms} />
    </p>
  )

/** A payment that has ended has ended, whatever its voucher looks like. Some backends write it as a text. */
export function parsePayload(payload: unknown) {
  try {
    return typeof payload === 'string' ? parseJson(GiftCardResult, payload) : GiftCardResult.parse(payload ?? {})
  } catch (error) {
    logError('Voucher', error)
    return new GiftCardResult()
  }
}

export const outcomes = {
  pending: 'pending',
  approved: 'approved',
  rejected: 'rejected',
  canceled: 'rejected',
  serverError: 'rejected',
} as const
