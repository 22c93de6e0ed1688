import { createStore } from 'zustand/vanilla'
import { readDay } from '../../design-system/dates/date-digits'
import { stopwatch } from '../../host-bridge/stopwatch'
import { userReturned } from '../../host-bridge/user-returned'
import { parseJson } from '../../records'
import { flowState } from '../../screen-kit/navigation/flow-state'
import type { Page } from '../../screen-kit/navigation/page'
import { DeliveryAddress } from './records'
import type { DeliveryDay, DeliverySlot } from './schedule/records'

interface DeliveryState {
  /** How often it was looked at what an address offers: also the same one is looked at anew. */
  readonly offerVersion: number
  readonly offerAge: () => number
  readonly address?: DeliveryAddress
  readonly selected?: { readonly day: DeliveryDay; readonly slot: DeliverySlot }
}

/** Where and when the card is to come. */
export const deliveryFlow = flowState(() =>
  createStore((): DeliveryState => ({ offerVersion: 0, offerAge: stopwatch() })),
)

/** The host names an address, at the user's wish or by itself. Another one has other hours. */
export function handleAddressMessage(params: string, page: Page) {
  const address = parseJson(DeliveryAddress, params)
  deliveryFlow.get(page).setState(delivery => ({ ...newOffer(delivery), address, selected: undefined }))
}

/** For who comes back after long. A slot of today may be over by then. */
export function refetchStaleOffer(page: Page) {
  const delivery = deliveryFlow.get(page)
  const renew = () => {
    const { offerAge: sinceOffered, selected } = delivery.getState()
    if (sinceOffered() < 3_600_000) return
    const isAhead = (readDay(selected?.day.date)?.getTime() ?? 0) > Date.now()
    delivery.setState(now => ({ ...newOffer(now), selected: isAhead ? selected : undefined }))
  }
  page.onClose(userReturned.subscribe(renew))
}

const newOffer = ({ offerVersion: number }: DeliveryState) => ({ offerVersion: number + 1, offerAge: stopwatch() })
