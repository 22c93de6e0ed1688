import type { RequestApi } from '../../host-bridge/host-request'
import { track } from '../../host-bridge/tracking'
import { useMarketOf, useTrackView } from '../../screen-kit/navigation/use-page'

/** Differences between the rewards pages in Mexico and in all other countries. */
export interface RewardsMarket {
  readonly name: 'otherMarkets' | 'mexico'
  readonly api: RequestApi
  /** Country code in the URLs of the backend. Default: the user's country. */
  readonly country?: string
  /** Sends analytics events in Mexico, and does nothing in other countries. */
  readonly track: typeof track
  readonly pages: {
    readonly history: 'cashback/history' | 'rewards_mx/history'
    readonly movement: 'cashback/home/detail' | 'rewards_mx/history/detail'
  }
}

export const otherMarkets: RewardsMarket = {
  name: 'otherMarkets',
  api: 'zeltoPay',
  track: async () => {},
  pages: { history: 'cashback/history', movement: 'cashback/home/detail' },
}

export const mexico: RewardsMarket = {
  name: 'mexico',
  api: 'rewardsMx',
  country: 'MX',
  track,
  pages: { history: 'rewards_mx/history', movement: 'rewards_mx/history/detail' },
}

export type PerMarket<T> = Readonly<Record<RewardsMarket['name'], T>>

export const useMarket = () => useMarketOf({ otherMarkets, mexico })

/** Like `useTrackView`, but sends the event only in Mexico. */
export const useTrackViewInMexico = (event: string, params?: Readonly<Record<string, string>>) =>
  useTrackView(useMarket().name === 'mexico' ? event : undefined, params)
