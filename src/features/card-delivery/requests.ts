import { get } from '../../host-bridge/backend-request'
import { url } from '../../host-bridge/url'
import { DeliveryEta, type OrderProductsRequest, OrderProductsResponse } from './records'

export const deliveryEta = () =>
  get('zeltoPay', ({ country }) => url`card/request/api/${country}/v1/orders/eta`, DeliveryEta)

export const orderProducts = (address: OrderProductsRequest) =>
  get('zeltoPay', ({ country }) => url`card/request/api/${country}/v3/orders/products`, OrderProductsResponse, {
    body: Object.fromEntries(Object.entries(address.toJSON()).filter(([, value]) => value !== null)),
  })
