import { createStore } from 'zustand/vanilla'
import { parseIsoDay } from '../../design-system/dates/iso-date'
import { stopwatch } from '../../host-bridge/stopwatch'
import { userReturned } from '../../host-bridge/user-returned'
import { parseJson } from '../../records'
import { flowState } from '../../screen-kit/navigation/flow-state'
import type { Page } from '../../screen-kit/navigation/page'
import { DeliveryAddress } from './records'
import type { DeliveryDay, DeliverySlot } from './schedule/records'

interface DeliveryState {
  /** Incremented to refetch the delivery options. */
  readonly optionsVersion: number
  /** Returns the milliseconds since the delivery options were requested. */
  readonly getOptionsAge: () => number
  readonly address?: DeliveryAddress
  readonly selected?: { readonly day: DeliveryDay; readonly slot: DeliverySlot }
}

/** The selected address and delivery slot. Shared by the pages of the delivery flow. */
export const deliveryFlow = flowState(() =>
  createStore((): DeliveryState => ({ optionsVersion: 0, getOptionsAge: stopwatch() })),
)

/** Saves the new address, and clears the selected delivery slot, because the available slots depend on the address. */
export function handleAddressMessage(params: string, page: Page) {
  const address = parseJson(DeliveryAddress, params)
  deliveryFlow.get(page).setState(state => ({ ...nextOptionsVersion(state), address, selected: undefined }))
}

/** Refetches the delivery options if they are more than an hour old when the user returns. */
export function refetchStaleOptions(page: Page) {
  const delivery = deliveryFlow.get(page)
  const refetchIfStale = () => {
    const { getOptionsAge, selected } = delivery.getState()
    if (getOptionsAge() < 3_600_000) return
    const isFuture = (parseIsoDay(selected?.day.date)?.getTime() ?? 0) > Date.now()
    delivery.setState(state => ({ ...nextOptionsVersion(state), selected: isFuture ? selected : undefined }))
  }
  page.onClose(userReturned.subscribe(refetchIfStale))
}

const nextOptionsVersion = ({ optionsVersion }: DeliveryState) => ({
  optionsVersion: optionsVersion + 1,
  getOptionsAge: stopwatch(),
})
