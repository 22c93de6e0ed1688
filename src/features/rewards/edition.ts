import type { RequestApi } from '../../host-bridge/host-request'
import { track } from '../../host-bridge/tracking'
import { useEditionOf, useTrackView } from '../../screen-kit/navigation/use-page'

/** Differences between the rewards module in Mexico and the cashback module in all other countries. */
export interface RewardsEdition {
  readonly name: 'generic' | 'mexican'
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

export const genericEdition: RewardsEdition = {
  name: 'generic',
  api: 'zeltoPay',
  track: async () => {},
  pages: { history: 'cashback/history', movement: 'cashback/home/detail' },
}

export const mexicanEdition: RewardsEdition = {
  name: 'mexican',
  api: 'rewardsMx',
  country: 'MX',
  track,
  pages: { history: 'rewards_mx/history', movement: 'rewards_mx/history/detail' },
}

export type PerEdition<T> = Readonly<Record<RewardsEdition['name'], T>>

export const useCountryEdition = () => useEditionOf({ genericEdition, mexicanEdition })

/** Like `useTrackView`, but sends the event only in Mexico. */
export const useTrackViewInMexico = (event: string, params?: Readonly<Record<string, string>>) =>
  useTrackView(useCountryEdition().name === 'mexican' ? event : undefined, params)
