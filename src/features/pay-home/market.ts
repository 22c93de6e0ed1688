import { mexicanPageCopies, type PageCopies } from '../../copies/define-copies'
import type { RequestApi } from '../../host-bridge/host-request'
import { payHomeCopies } from './copies'

/** The differences between the home page in Mexico and in all other countries. */
export interface PayHomeMarket {
  readonly api: RequestApi
  /** The folder of the cached home page, inside the host's cache directory. */
  readonly folder: string
  readonly copies: PageCopies
  /** Also shows the notice about outdated data while new data loads. Otherwise, it only appears after an error. */
  readonly noticeWhileLoading: boolean
}

export const otherMarkets: PayHomeMarket = {
  api: 'zeltoPay',
  folder: 'pay_quillmore/home',
  copies: payHomeCopies,
  noticeWhileLoading: true,
}

export const mexico: PayHomeMarket = {
  api: 'homeMx',
  folder: 'pay_quillmore/home_mx',
  copies: mexicanPageCopies(payHomeCopies),
  noticeWhileLoading: false,
}
