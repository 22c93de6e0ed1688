import type { PageCopies } from '../../copies/define-copies'
import type { RequestApi } from '../../host-bridge/host-request'
import { HomeMainModuleCopies, HomeMainModuleCopiesMx, payHomeCopies, payHomeCopiesMx } from './copies'

/** What differs between Mexico's home and that of all other countries. */
export interface PayHomeEdition {
  readonly api: RequestApi
  /** Where the last home is kept, below the host's cache directory. */
  readonly folder: string
  readonly copies: typeof HomeMainModuleCopies
  readonly pageCopies: PageCopies
  /** The home of last time says so already while the new one is on its way. */
  readonly noticeWhileLoading: boolean
}

export const generic: PayHomeEdition = {
  api: 'zeltoPay',
  folder: 'pay_quillmore/home',
  copies: HomeMainModuleCopies,
  pageCopies: payHomeCopies,
  noticeWhileLoading: true,
}

export const mexican: PayHomeEdition = {
  api: 'homeMx',
  folder: 'pay_quillmore/home_mx',
  copies: HomeMainModuleCopiesMx,
  pageCopies: payHomeCopiesMx,
  noticeWhileLoading: false,
}
