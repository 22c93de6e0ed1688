import { type HostPageCopies, mexicanPageCopies } from '../../copies/define-copies'
import type { RequestApi } from '../../host-bridge/host-request'
import { useMarketOf } from '../../screen-kit/navigation/use-page'

/** Settings that differ between Mexico and all other countries. */
export interface BillsMarket {
  readonly name: 'otherMarkets' | 'mexico'
  readonly api: RequestApi
  /** Returns the texts of a page in this market. */
  readonly localize: (copies: HostPageCopies) => HostPageCopies
  /** Maximum number of lines for the name of a biller on the data entry page. */
  readonly maxBillerLines: number | undefined
  /** Maximum number of lines for the name of a biller in a list. */
  readonly maxListedBillerLines: number | undefined
  /** Returns the name of a route in this market, for example "bill_payments_mx/data" in Mexico. */
  readonly route: <Module extends string, Screen extends string>(
    name: `${Module}/${Screen}`,
  ) => `${Module}/${Screen}` | `${Module}_mx/${Screen}`
}

export const otherMarkets: BillsMarket = {
  name: 'otherMarkets',
  api: 'zeltoPay',
  localize: copies => copies,
  maxBillerLines: 4,
  maxListedBillerLines: 2,
  route: name => name,
}

export const mexico: BillsMarket = {
  name: 'mexico',
  api: 'billPaymentsMx',
  localize: mexicanPageCopies,
  maxBillerLines: undefined,
  maxListedBillerLines: undefined,
  route: <Module extends string, Screen extends string>(name: `${Module}/${Screen}`) =>
    name.replace('/', '_mx/') as `${Module}_mx/${Screen}`, // route names contain exactly one slash
}

export const useMarket = () => useMarketOf({ otherMarkets, mexico })
