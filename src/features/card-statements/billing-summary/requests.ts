import { get, pathForCountry } from '../../../host-bridge/backend-request'
import { query, url } from '../../../host-bridge/url'
import type { StatementMarket } from './market'
import { type BillingPeriod, BillingSummary, MovementsReply } from './records'

/** Requests the statement of a billing period, by default the current one. */
export const billingSummary = (market: StatementMarket, period?: BillingPeriod) =>
  get(
    market.api,
    pathForCountry(
      market.country,
      country => url`card/statement/api/v2/${country}/payment-statements${query(periodParams(period))}`,
    ),
    BillingSummary,
  )

/** Requests the transactions of a billing period. Without a `section`, the response contains the first page of each section. */
export const billingMovements = (
  market: StatementMarket,
  period?: BillingPeriod,
  section?: { readonly page: number; readonly movement_type: string },
) =>
  get(
    market.api,
    pathForCountry(
      market.country,
      country =>
        url`card/statement/api/v${market.movementsVersion}/${country}/payment-statements/movements${query({ ...periodParams(period), ...section })}`,
    ),
    MovementsReply,
  )

/** Omits negative years and months, which stand for missing values. */
const periodParams = ({ code, year = -1, month = -1 }: Partial<BillingPeriod> = {}) => ({
  code,
  year: year < 0 ? undefined : year,
  month: month < 0 ? undefined : month,
})
