import { get } from '../../../host-bridge/backend-request'
import { lenientText } from '../../../host-bridge/lenient'
import { query, url } from '../../../host-bridge/url'
import { array, nested, record } from '../../../records'
import type { BillsMarket } from '../market'
import { numberedPages } from '../numbered-pages'
import { pageFields, type SavedBillModel } from '../records'

/** A payment. The backend formats the amount and the date. */
export class PaymentHistoryItemModel extends record('PaymentHistoryItemModel', {
  code: lenientText('code'),
  status: lenientText('status'),
  additionalData: lenientText('additional_data'),
  amount: lenientText('amount'),
  date: lenientText('date'),
  title: lenientText('title'),
  iconUrl: lenientText('icon_url'),
  monthPaidSentence: lenientText('month_paid_sentence'),
  transactionId: lenientText('transaction_id'),
  paymentMethod: lenientText('payment_method'),
}) {}

export class PaymentRecordsPage extends record('PaymentRecordsPage', {
  ...pageFields,
  payments: array(nested(PaymentHistoryItemModel)),
}) {}

/** All payments of the user, or the successful payments of one saved bill. */
export const paymentRecordPages = ({ api }: BillsMarket, bill?: SavedBillModel) =>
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
