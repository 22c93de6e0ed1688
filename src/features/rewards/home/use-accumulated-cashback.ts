import { useQuery } from '@tanstack/react-query'
import { send } from '../../../host-bridge/backend-request'
import { withTimeout } from '../../../host-bridge/call-host'
import { useCountry } from '../../../screen-kit/navigation/use-page'
import { backendQuery } from '../../../screen-kit/use-backend-query'
import { profileOf } from '../country-profile'
import { accumulatedCashback } from './requests'

/**
 * The cashback that counts for the limit. A warning about the limit moves everything below it, so both homes load this before they show
 * their content. After 5 seconds they go on without a warning.
 */
export function useAccumulatedCashback() {
  const country = useCountry()
  const request = accumulatedCashback(country.code)
  return useQuery({
    ...backendQuery(request),
    queryFn: () => withTimeout(5000, send(request)),
    enabled: profileOf(country).hasLimit,
  })
}
