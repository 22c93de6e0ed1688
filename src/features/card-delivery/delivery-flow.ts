import { createStore } from 'zustand/vanilla'
import { parseIsoDate } from '../../design-system/dates/iso-date'
import { stopwatch } from '../../host-bridge/stopwatch'
import { userReturned } from '../../host-bridge/user-returned'
import { parseJson } from '../../records'
import { flowState } from '../../screen-kit/navigation/flow-state'
import type { Page } from '../../screen-kit/navigation/page'
import { DeliveryAddress } from './records'
import type { DeliveryDay, DeliverySlot } from './schedule/records'

interface DeliveryState {
  /** Part of the query keys. A new version refetches the delivery options, also for an unchanged address. */
  readonly offerVersion: number
  /** Milliseconds since the delivery options were requested. */
  readonly offerAge: () => number
  readonly address?: DeliveryAddress
  readonly selected?: { readonly day: DeliveryDay; readonly slot: DeliverySlot }
}

/** The address and the delivery slot that the user has selected. */
export const deliveryFlow = flowState(() =>
  createStore((): DeliveryState => ({ offerVersion: 0, offerAge: stopwatch() })),
)

/** Saves the address from the host, and clears the selected slot because each address has its own slots. */
export function handleAddressMessage(params: string, page: Page) {
  const address = parseJson(DeliveryAddress, params)
  deliveryFlow.get(page).setState(state => ({ ...newOffer(state), address, selected: undefined }))
}

/** Refetches the delivery options if the user returns after more than an hour, and clears a slot that may have passed. */
export function refetchStaleOffer(page: Page) {
  const delivery = deliveryFlow.get(page)
  const refetchIfStale = () => {
    const { offerAge, selected } = delivery.getState()
    if (offerAge() < 3_600_000) return
    const isFuture = (parseIsoDate(selected?.day.date)?.getTime() ?? 0) > Date.now()
    delivery.setState(state => ({ ...newOffer(state), selected: isFuture ? selected : undefined }))
  }
  page.onClose(userReturned.subscribe(refetchIfStale))
}

const newOffer = ({ offerVersion }: DeliveryState) => ({ offerVersion: offerVersion + 1, offerAge: stopwatch() })
