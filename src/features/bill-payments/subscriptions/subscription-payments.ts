import { get, send } from '../../../host-bridge/backend-request'
import { lenient, lenientText } from '../../../host-bridge/lenient'
import { query, url } from '../../../host-bridge/url'
import { idNumber, integer, list, nested, record, text } from '../../../records'
import type { PagedRequest } from '../../../screen-kit/use-pages'
import type { Edition } from '../edition'

/** One payment to a subscription service; amounts and dates are written by the backend. */
export class SubscriptionRecord extends record('SubscriptionRecord', {
  id: lenient(idNumber.or(0)),
  storeName: lenientText('store_name'),
  amount: lenientText('amount'),
  cashbackAmount: lenientText('cashback_amount'),
  cashbackPercentage: lenientText('cashback_percentage'),
  date: lenientText('date'),
  urlImage: lenientText('url_image'),
  referenceNumber: lenientText('reference_number'),
  status: lenientText('status'),
  country: lenientText('country'),
  zlpUserId: lenientText('zlp_user_id'),
  transactionId: lenientText('transaction_id'),
  detailDate: lenientText('detail_date'),
}) {}

/** A page of one month. The months are named by the backend: "Mayo-2025-5". */
export class SubscriptionsPageResponse extends record('SubscriptionsPageResponse', {
  totalCount: integer.from('total_count'),
  totalPages: integer.from('total_pages'),
  pagesSize: integer.from('pages_size'),
  pageNumber: integer.from('page_number'),
  totalAmount: text.from('total_amount'),
  actualMonth: text.from('actual_month'),
  data: list(nested(SubscriptionRecord)),
  previousMonth: text.from('previous_month').optional(),
  nextMonth: text.from('next_month').optional(),
  actualDate: text.from('actual_date').optional(),
}) {}

const subscriptionsPage = ({ api }: Edition, page: number, date: string | undefined) =>
  get(
    api,
    url`bill-payments/subscriptions/api/v1/subscriptions${query({ page, size: 10, date })}`,
    SubscriptionsPageResponse,
  )

/** The payments of a month, by default of this one. Each time a month is chosen it is asked for anew. */
export function subscriptionsOf(
  edition: Edition,
  month?: string,
): PagedRequest<SubscriptionsPageResponse, SubscriptionRecord> {
  let shownMonth = month
  return {
    key: ['subscriptions', ++lastChoice],
    firstPage: 0,
    async fetch(number) {
      const page = await send(subscriptionsPage(edition, number, number === 0 ? month : shownMonth))
      shownMonth = page.actualDate ?? shownMonth
      return page
    },
    items: ({ data }) => data,
    isLast: ({ pageNumber, totalPages }) => pageNumber >= totalPages,
  }
}
let lastChoice = 0
