import { get } from '../../../host-bridge/backend-request'
import { url } from '../../../host-bridge/url'
import { array, boolean, nested, record, string } from '../../../records'
import type { BillsMarket } from '../market'
import { numberedPages } from '../numbered-pages'
import { BillServiceModel, pageFields } from '../records'

/** Query parameters of the request for billers. */
export class ServiceSearchState extends record('ServiceSearchState', {
  filter: string.default(''),
  isTop: boolean.default(false),
  useWallet: boolean.default(false),
  /** Id of a category, or empty for all categories. */
  category: string.default(''),
  /** If true, finds only billers whose bills can be saved as recurring payments. */
  isRecurring: boolean.default(false),
}) {}

export class ServicesPage extends record('ServicesPage', {
  ...pageFields,
  services: array(nested(BillServiceModel)),
}) {}

export const billerPages = (
  { api }: BillsMarket,
  { filter, isTop, useWallet, category, isRecurring }: ServiceSearchState,
  size: number,
) =>
  numberedPages(
    page =>
      get(
        api,
        url`bill-payments/api/v1/devices/services?page=${page}&size=${size}&is_top=${isTop}&filter=${filter}&category=${category}&use_wallet=${useWallet}&is_recurring=${isRecurring}`,
        ServicesPage,
      ),
    ({ services }) => services,
  )
