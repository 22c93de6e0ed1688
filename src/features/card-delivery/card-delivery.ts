import { readJson } from '../../records'
import { flow } from '../../screen-kit/navigation/flow'
import { DeliveryAddress } from './records'
import type { DeliveryDay, DeliverySlot } from './schedule/records'

interface CardDelivery {
  /** How often the host has named an address: also the same one is looked at anew. */
  readonly number: number
  readonly address?: DeliveryAddress
  readonly selected?: { readonly day: DeliveryDay; readonly slot: DeliverySlot }
}

/** Where and when the card is to come. */
export const cardDelivery = flow((): CardDelivery => ({ number: 0 }))

/** The host names an address, at the user's wish or by itself. Another one has other hours. */
export function takeAddress(params: string) {
  const address = readJson(DeliveryAddress, params)
  cardDelivery.setState(({ number }) => ({ number: number + 1, address, selected: undefined }))
}
