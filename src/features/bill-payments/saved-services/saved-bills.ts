import { get, patch, post, requestBuilder } from '../../../host-bridge/backend-request'
import { url } from '../../../host-bridge/url'
import { findInPages } from '../../../screen-kit/use-paginated-query'
import type { BillsMarket } from '../market'
import { numberedPages } from '../numbered-pages'
import {
  RecurringPaymentCreated,
  type RecurringPaymentRequest,
  RecurringPaymentsPage,
  type RecurringPaymentUpdate,
  type SavedBillModel,
} from '../records'

export const savedBillsPage = ({ api }: BillsMarket, page: number) =>
  get(api, url`bill-payments/api/v1/devices/services/recurring-payment?page=${page}&size=10`, RecurringPaymentsPage)

export const savedBillPages = (market: BillsMarket) =>
  numberedPages(
    page => savedBillsPage(market, page),
    ({ payments }) => payments,
  )

/** Checks whether any saved bill matches. Resolves to undefined if the bills can't be loaded. */
export const isBillSaved = (market: BillsMarket, matches: (bill: SavedBillModel) => boolean) =>
  findInPages(savedBillPages(market), matches).then(
    bill => bill !== undefined,
    () => undefined,
  )

export const createRecurringPayment = ({ api }: BillsMarket, body: RecurringPaymentRequest) =>
  post(api, 'bill-payments/api/v1/devices/services/recurring-payment', RecurringPaymentCreated, { body })

export const updateRecurringPayment = ({ api }: BillsMarket, id: string, body: RecurringPaymentUpdate) =>
  patch(api, recurringPayment(id), undefined, { body })

export const deleteRecurringPayment = ({ api }: BillsMarket, id: string) =>
  requestBuilder('delete')(api, recurringPayment(id))

const recurringPayment = (id: string) =>
  url`bill-payments/api/v1/devices/services/recurring-payment?recurring_payment_id=${id}`
