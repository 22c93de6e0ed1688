import { get } from '../../../host-bridge/backend-request'
import { url } from '../../../host-bridge/url'
import type { Edition } from '../edition'
import { numberedPages } from '../numbered-pages'
import { RecurringPaymentsPage } from '../records'

export const savedBillsPage = ({ api }: Edition, page: number) =>
  get(api, url`bill-payments/api/v1/devices/services/recurring-payment?page=${page}&size=10`, RecurringPaymentsPage)

export const savedBillPages = (edition: Edition) =>
  numberedPages(
    page => savedBillsPage(edition, page),
    ({ payments }) => payments,
  )
