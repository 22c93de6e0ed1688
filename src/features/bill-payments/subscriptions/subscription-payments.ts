import { get, send } from '../../../host-bridge/backend-request'
import { lenient, lenientText } from '../../../host-bridge/lenient'
import { query, url } from '../../../host-bridge/url'
import { array, integer, nested, numericId, record, string } from '../../../records'
import type { PaginatedRequest } from '../../../screen-kit/use-paginated-query'
import type { BillsMarket } from '../market'

/** A payment to a subscription service. The backend formats the amounts and dates. */
export class SubscriptionRecord extends record('SubscriptionRecord', {
  id: lenient(numericId.default(0)),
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

/** The payments of one month. The backend identifies months by texts such as "Mayo-2025-5". */
export class SubscriptionsPageResponse extends record('SubscriptionsPageResponse', {
  totalCount: integer.from('total_count'),
  totalPages: integer.from('total_pages'),
  pagesSize: integer.from('pages_size'),
  pageNumber: integer.from('page_number'),
  totalAmount: string.from('total_amount'),
  actualMonth: string.from('actual_month'),
  data: array(nested(SubscriptionRecord)),
  previousMonth: string.from('previous_month').optional(),
  nextMonth: string.from('next_month').optional(),
  actualDate: string.from('actual_date').optional(),
}) {}

const subscriptionsPage = ({ api }: BillsMarket, page: number, date: string | undefined) =>
  get(
    api,
    url`bill-payments/subscriptions/api/v1/subscriptions${query({ page, size: 10, date })}`,
    SubscriptionsPageResponse,
  )

/** Returns a paginated request for the payments of a month, by default the current one. */
export function subscriptionPages(
  market: BillsMarket,
  month?: string,
): PaginatedRequest<SubscriptionsPageResponse, SubscriptionRecord> {
  /** All pages request the month of the first page, even if a new month has started. */
  let loadedMonth = month
  return {
    key: ['subscriptions', ++latestKey], // a new key for each call bypasses the cache
    firstPageNumber: 0,
    async fetch(number) {
      const page = await send(subscriptionsPage(market, number, number === 0 ? month : loadedMonth))
      loadedMonth = page.actualDate ?? loadedMonth
      return page
    },
    items: ({ data }) => data,
    isLastPage: ({ pageNumber, totalPages }) => pageNumber >= totalPages,
  }
}
let latestKey = 0
