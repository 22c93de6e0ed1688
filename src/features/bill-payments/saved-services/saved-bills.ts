import { get } from '../../../host-bridge/backend-request'
import { url } from '../../../host-bridge/url'
import { findIn } from '../../../screen-kit/use-pages'
import type { Edition } from '../edition'
import { numberedPages } from '../numbered-pages'
import { RecurringPaymentsPage, type SavedBillModel } from '../records'

export const savedBillsPage = ({ api }: Edition, page: number) =>
  get(api, url`bill-payments/api/v1/devices/services/recurring-payment?page=${page}&size=10`, RecurringPaymentsPage)

export const savedBillPages = (edition: Edition) =>
  numberedPages(
    page => savedBillsPage(edition, page),
    ({ payments }) => payments,
  )

/** Whether the user has saved the bill; undefined where that can't be read. */
export const isSaved = (edition: Edition, { reference, zlpSku }: Pick<SavedBillModel, 'reference' | 'zlpSku'>) =>
  findIn(savedBillPages(edition), bill => bill.reference === reference && bill.zlpSku === zlpSku).then(
    bill => bill !== undefined,
    () => undefined,
  )
