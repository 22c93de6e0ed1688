import type { RequestApi } from '../../host-bridge/host-request'
import { track } from '../../host-bridge/tracking'
import { useEditionOf, useTrackView } from '../../screen-kit/navigation/use-page'

/** What differs between Mexico's rewards and the cashback of all other countries. A table of an edition's own goes by its `name`. */
export interface Edition {
  readonly name: 'generic' | 'mexican'
  readonly api: RequestApi
  /** Stands in each path, in place of the user's country. */
  readonly country?: string
  /** Only Mexico's pages report what their users do. */
  readonly track: typeof track
  readonly pages: {
    readonly history: 'cashback/history' | 'rewards_mx/history'
    readonly movement: 'cashback/home/detail' | 'rewards_mx/history/detail'
  }
}

export const generic: Edition = {
  name: 'generic',
  api: 'zeltoPay',
  track: async () => {},
  pages: { history: 'cashback/history', movement: 'cashback/home/detail' },
}

export const mexican: Edition = {
  name: 'mexican',
  api: 'rewardsMx',
  country: 'MX',
  track,
  pages: { history: 'rewards_mx/history', movement: 'rewards_mx/history/detail' },
}

/** What each edition has of its own: texts, events, pictures. */
export type PerEdition<T> = Readonly<Record<Edition['name'], T>>

export const useEdition = () => useEditionOf({ generic, mexican })

/** Reports, once a page, that it was seen, where pages report. */
export const useTrackViewInMexico = (event: string, params?: Readonly<Record<string, string>>) =>
  useTrackView(useEdition().name === 'mexican' ? event : undefined, params)
