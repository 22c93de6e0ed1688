import { formatIsoDay } from '../../src/design-system/dates/iso-date'
import { cardDelivery } from '../backend/card-delivery'
import { daysFromNow } from '../backend/localized-date'
import { coordinatesOf } from './coordinates'
import type { DevelopmentHost } from './development-host'

/** Lets the user select a delivery address, and sends it to the module. */
export async function selectAddress(host: DevelopmentHost) {
  const { addresses } = host.data(cardDelivery)
  const { country } = host.settings
  type Address = (typeof addresses)[number]
  const nameOf = ({ name }: Address) => name[country as keyof typeof name] ?? name.CO
  const labelOf = (address: Address) => nameOf(address) + (address.note ? ` (${address.note})` : '')
  const address = await host.screen.show<Address | undefined>(
    { type: 'sheet', title: 'Where should we deliver the card?' },
    { ...Object.fromEntries(addresses.map(address => [labelOf(address), address])), Cancel: undefined },
  )
  if (!address) return
  const { latitude: lat, longitude: lng } = coordinatesOf(country)
  void host.pushMessage('updateAdress', {
    address: nameOf(address),
    store: { card_type: 'CREDIT', lat, lng, address_id: address.address_id, card_code: 'C-1', product_id: '1' },
  })
}

/** Returns the delivery slots of the store whose ID is in `context`, a JSON string. */
export function deliverySchedule(host: DevelopmentHost, context = '{}') {
  const { stores = [] } = JSON.parse(context)
  const { now = false, days = 0 } =
    host.data(cardDelivery).addresses.find(({ store_id }) => stores.includes(store_id)) ?? {}
  return {
    now: now ? { id: 'now', start_time: '09:00', end_time: '10:00', eta: 60, eta_label: '60 min' } : null,
    schedules: Array.from({ length: days }, (_, day) => ({
      title: ['today', 'tomorrow'][day] ?? 'later',
      date: formatIsoDay(daysFromNow(day)),
      slots: ['10:00', '12:30', '15:00', '17:30'].map((start, index, starts) => ({
        id: `${day}-${index}`,
        start_time: start,
        end_time: starts[index + 1] ?? '20:00',
        date: formatIsoDay(daysFromNow(day)),
      })),
    })),
  }
}
