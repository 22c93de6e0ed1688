import { get, send } from '../../../host-bridge/backend-request'
import { url } from '../../../host-bridge/url'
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

/** Whether the bill stands among those that the user has saved last; undefined where that can't be read. */
export async function isSaved(edition: Edition, { reference, zlpSku }: Pick<SavedBillModel, 'reference' | 'zlpSku'>) {
  const page = await send(savedBillsPage(edition, 1)).catch(() => undefined)
  return page?.payments.some(saved => saved.reference === reference && saved.zlpSku === zlpSku)
}
