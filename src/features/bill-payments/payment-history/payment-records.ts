import { apartText } from '../../../host-bridge/apart'
import { get } from '../../../host-bridge/backend-request'
import { query, url } from '../../../host-bridge/url'
import { list, nested, record } from '../../../records'
import type { Edition } from '../edition'
import { numberedPages } from '../numbered-pages'
import { pageFields, type SavedBillModel } from '../records'

/** One payment; its amount and date are written by the backend. */
export class PaymentHistoryItemModel extends record('PaymentHistoryItemModel', {
  code: apartText('code'),
  status: apartText('status'),
  additionalData: apartText('additional_data'),
  amount: apartText('amount'),
  date: apartText('date'),
  title: apartText('title'),
  iconUrl: apartText('icon_url'),
  monthPaidSentence: apartText('month_paid_sentence'),
  transactionId: apartText('transaction_id'),
  paymentMethod: apartText('payment_method'),
}) {}

export class PaymentRecordsPage extends record('PaymentRecordsPage', {
  ...pageFields,
  payments: list(nested(PaymentHistoryItemModel)),
}) {}

/** All payments, or those of one saved bill that went through. */
export const paymentPages = ({ api }: Edition, bill?: SavedBillModel) =>
  numberedPages(
    page =>
      get(
        api,
        url`bill-payments/api/v1/devices/services/payments/record${query({
          page,
          size: 10,
          bill_id: bill?.billId,
          success_only: bill && true,
        })}`,
        PaymentRecordsPage,
      ),
    ({ payments }) => payments,
  )
