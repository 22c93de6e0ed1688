import { get } from '../../../host-bridge/backend-request'
import { query, url } from '../../../host-bridge/url'
import { list, nested, record, text } from '../../../records'
import type { Edition } from '../edition'
import { numberedPages } from '../numbered-pages'
import { pageFields, type SavedBillModel } from '../records'

/** One payment; its amount and date are written by the backend. */
export class PaymentHistoryItemModel extends record('PaymentHistoryItemModel', {
  code: text,
  status: text,
  additionalData: text.from('additional_data'),
  amount: text,
  date: text,
  title: text,
  iconUrl: text.from('icon_url'),
  monthPaidSentence: text.from('month_paid_sentence'),
  transactionId: text.from('transaction_id').optional(),
  paymentMethod: text.from('payment_method').optional(),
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
