import { createStore } from 'zustand/vanilla'
import { readJson } from '../../records'
import { flow } from '../../screen-kit/navigation/flow'
import type { Page } from '../../screen-kit/navigation/page'
import { DeliveryAddress } from './records'
import type { DeliveryDay, DeliverySlot } from './schedule/records'

interface CardDelivery {
  /** How often the host has named an address: also the same one is looked at anew. */
  readonly number: number
  readonly address?: DeliveryAddress
  readonly selected?: { readonly day: DeliveryDay; readonly slot: DeliverySlot }
}

/** Where and when the card is to come. */
export const cardDelivery = flow(() => createStore((): CardDelivery => ({ number: 0 })))

/** The host names an address, at the user's wish or by itself. Another one has other hours. */
export function takeAddress(params: string, page: Page) {
  const address = readJson(DeliveryAddress, params)
  cardDelivery.of(page).setState(({ number }) => ({ number: number + 1, address, selected: undefined }))
}
