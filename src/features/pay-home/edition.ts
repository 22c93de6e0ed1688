import type { PageCopies } from '../../copies/define-copies'
import type { RequestApi } from '../../host-bridge/host-request'
import { HomeMainModuleCopies, HomeMainModuleCopiesMx, payHomeCopies, payHomeCopiesMx } from './copies'

/** The differences between the home page in Mexico and in all other countries. */
export interface PayHomeEdition {
  readonly api: RequestApi
  /** The folder for the saved home, within the host app's cache directory. */
  readonly folder: string
  readonly copies: typeof HomeMainModuleCopies
  readonly pageCopies: PageCopies
  /** Shows the notice about outdated data also while the new home loads, and not only after it has failed to load. */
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
