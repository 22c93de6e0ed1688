/*
 * Simulates the delivery estimate and the card designs that can be sent to a chosen address,
 * looked up by `findAddress`.
 */
import data from './card-delivery.json'
import { BackendError, feature } from './feature'

const findAddress = (addresses: typeof data.addresses, id: unknown) =>
  addresses.find(({ address_id }) => address_id === id)

export const cardDelivery = feature(data, {
  'get zeltoPay card/request/api/:country/v1/orders/eta': () => ({ eta_days: 5 }),
  'get zeltoPay card/request/api/:country/v3/orders/products': ({ data, body }) => {
    const address = findAddress(data.addresses, body.address_id)
    if (!address) throw new BackendError('No encontramos esta dirección', 'not_found')
    // Only an address with a store gets the `cpg_request` details. Otherwise the falsy `store_id`
    // itself becomes the value of that field.
    const { store_id } = address
    return {
      card_code: 'C-1',
      store_id,
      products: data.designs,
      cpg_request: store_id && {
        component: 'schedule',
        context: 'card',
        resolver: 'stores',
        state: { ...data.state, user_lat: String(body.lat), user_lng: String(body.lng) },
        stores: [store_id],
      },
    }
  },
})
