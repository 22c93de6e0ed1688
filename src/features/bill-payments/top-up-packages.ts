import { skipToken, useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { get, send } from '../../host-bridge/backend-request'
import { url } from '../../host-bridge/url'
import { array, type NumericId, nested, number, record } from '../../records'
import { TopUpPackageModel } from './checkout/records'
import { type Edition, useEdition } from './edition'
import type { AdditionalServiceModel } from './records'

class TopUpServiceInterface extends record('TopUpServiceInterface', {
  interface: number,
  referenceTypeId: number.from('reference_type_id'),
  serviceDetails: array(nested(TopUpPackageModel)).from('service_details'),
}) {}

const topUpDetail = ({ api }: Edition, id: NumericId) =>
  get(api, url`bill-payments/api/v1/devices/tae-detail?tae_id=${id}`, TopUpServiceInterface)

/**
 * Loads the packages of a product, such as a gift card or a type of phone package. Selecting another product discards the previous
 * packages, also if they load late, so that the user never buys the wrong one.
 */
export function useTopUpPackages(initial?: AdditionalServiceModel) {
  const edition = useEdition()
  const [{ option, number }, setChoice] = useState({ option: initial, number: 0 })
  const query = useQuery({
    queryKey: ['packages', number],
    queryFn: option
      ? async () => {
          const { serviceDetails } = await send(topUpDetail(edition, option.id))
          if (serviceDetails.length === 0) throw new Error('This option has no packages')
          return serviceDetails
        }
      : skipToken,
  })

  return {
    ...query,
    option,
    /** Selecting the current option again only retries a failed request. */
    select(selected: AdditionalServiceModel) {
      if (selected.id !== option?.id || query.isError) setChoice({ option: selected, number: number + 1 })
    },
    reset: () => setChoice({ option: undefined, number: number + 1 }),
  }
}
export type TopUpPackages = ReturnType<typeof useTopUpPackages>
