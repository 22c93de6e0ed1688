import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { DetailsCard } from '../../../design-system/result/details-card'
import { shareScreenshot, useScreenshotRef } from '../../../screen-kit/capture/screenshot'
import { BillPaymentsHistoryModuleCopies } from '../copies'
import { StatusDetailSheet, useStatusLabel } from '../status-detail-sheet'
import type { PaymentHistoryItemModel } from './payment-records'

interface Props {
  readonly payment: PaymentHistoryItemModel | undefined
  readonly onClose: () => void
}

/** Details of a payment, which the user can share as a screenshot. */
export function PaymentDetailSheet({ payment, onClose }: Props) {
  const copy = useCopy(BillPaymentsHistoryModuleCopies)
  const status = useStatusLabel(payment?.status)
  const receipt = useScreenshotRef<HTMLDivElement>()

  return (
    <StatusDetailSheet
      ref={receipt}
      details={payment && { ...payment, status }}
      onClose={onClose}
      button={<DsButton onPress={() => shareScreenshot(receipt.current, copy.sharedBill)}>{copy.sharedBill}</DsButton>}
    >
      {payment && (
        <DetailsCard
          large
          details={[
            [copy.date, payment.date],
            [copy.reference, payment.code],
            [copy.total, payment.amount],
            [copy.commission, copy.fee],
            [copy.methodPay, payment.paymentMethod],
          ]}
        />
      )}
    </StatusDetailSheet>
  )
}
