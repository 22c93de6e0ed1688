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
  /** Returns true if the delivery options are more than an hour old, or from another day. */
  readonly hasStaleOptions: () => boolean
  readonly address?: DeliveryAddress
  readonly selected?: { readonly day: DeliveryDay; readonly slot: DeliverySlot }
}

/** The selected address and delivery slot. Shared by the pages of the delivery flow. */
export const deliveryFlow = flowState(() =>
  createStore((): DeliveryState => ({ optionsVersion: 0, hasStaleOptions: startAging() })),
)

/** Saves the new address, and clears the selected delivery slot, because the available slots depend on the address. */
export function handleAddressMessage(params: string, page: Page) {
  const address = parseJson(DeliveryAddress, params)
  deliveryFlow.get(page).setState(state => ({ ...nextOptionsVersion(state), address, selected: undefined }))
}

/** Refetches stale delivery options when the user returns. */
export function refetchStaleOptions(page: Page) {
  const delivery = deliveryFlow.get(page)
  const refetchIfStale = () => {
    const { hasStaleOptions, selected } = delivery.getState()
    if (!hasStaleOptions()) return
    const isAvailable = selected && getStart(selected) > Date.now()
    delivery.setState(state => ({ ...nextOptionsVersion(state), selected: isAvailable ? selected : undefined }))
  }
  page.onClose(userReturned.subscribe(refetchIfStale))
}

const nextOptionsVersion = ({ optionsVersion }: DeliveryState) => ({
  optionsVersion: optionsVersion + 1,
  hasStaleOptions: startAging(),
})

function startAging() {
  const getAge = stopwatch()
  const day = new Date().toDateString()
  return () => getAge() >= 3_600_000 || day !== new Date().toDateString()
}

/** Returns the time at which a delivery slot starts, in milliseconds. */
function getStart({ day, slot }: NonNullable<DeliveryState['selected']>) {
  const [hours = 0, minutes = 0] = slot.startTime?.split(':').map(Number) ?? []
  return parseIsoDay(day.date)?.setHours(hours, minutes) ?? 0
}
