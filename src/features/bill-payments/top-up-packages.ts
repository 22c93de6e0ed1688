import { skipToken, useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { get, send } from '../../host-bridge/backend-request'
import { url } from '../../host-bridge/url'
import { array, type NumericId, nested, number, record } from '../../records'
import { TopUpPackageModel } from './checkout/records'
import { type BillsMarket, useMarket } from './market'
import type { AdditionalServiceModel } from './records'

class TopUpServiceInterface extends record('TopUpServiceInterface', {
  interface: number,
  referenceTypeId: number.from('reference_type_id'),
  serviceDetails: array(nested(TopUpPackageModel)).from('service_details'),
}) {}

const topUpDetail = ({ api }: BillsMarket, id: NumericId) =>
  get(api, url`bill-payments/api/v1/devices/tae-detail?tae_id=${id}`, TopUpServiceInterface)

/** Loads the options of the selected product, for example the available amounts of a gift card. */
export function useTopUpPackages(initial?: AdditionalServiceModel) {
  const market = useMarket()
  const [{ product, requestId }, setRequest] = useState({ product: initial, requestId: 0 })
  const query = useQuery({
    queryKey: ['packages', requestId],
    queryFn: product
      ? async () => {
          const { serviceDetails } = await send(topUpDetail(market, product.id))
          if (serviceDetails.length === 0) throw new Error('This product has no packages')
          return serviceDetails
        }
      : skipToken,
  })

  return {
    ...query,
    product,
    /** Selects a product and loads its packages. Selecting the same product again retries a failed request. */
    select(selected: AdditionalServiceModel) {
      if (selected.id !== product?.id || query.isError) setRequest({ product: selected, requestId: requestId + 1 })
    },
    reset: () => setRequest({ product: undefined, requestId: requestId + 1 }),
  }
}
export type TopUpPackages = ReturnType<typeof useTopUpPackages>
