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
 * What one option of a gift card or an operator offers: `choose` asks for it. The packages of an option are gone as soon as
 * another one is chosen, and a late reply changes nothing, so that none is sold as another.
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
    /** The same option again asks only for what has failed. */
    choose(chosen: AdditionalServiceModel) {
      if (chosen.id !== option?.id || query.isError) setChoice({ option: chosen, number: number + 1 })
    },
    forget: () => setChoice({ option: undefined, number: number + 1 }),
  }
}
export type TopUpPackages = ReturnType<typeof useTopUpPackages>
