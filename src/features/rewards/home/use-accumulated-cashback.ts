import { useQuery } from '@tanstack/react-query'
import { send } from '../../../host-bridge/backend-request'
import { withTimeout } from '../../../host-bridge/call-host'
import { useCountry } from '../../../screen-kit/navigation/use-page'
import { backendQuery } from '../../../screen-kit/use-backend-query'
import { settingsFor } from '../country-settings'
import { accumulatedCashback } from './requests'

/**
 * Loads the amount of cashback that counts towards the limit. The home page waits for it before it renders, because a late warning about
 * the limit would cause a layout shift. The request fails after 5 seconds, and the home page then renders without a warning.
 */
export function useAccumulatedCashback() {
  const country = useCountry()
  const request = accumulatedCashback(country.code)
  return useQuery({
    ...backendQuery(request),
    queryFn: () => withTimeout(5000, send(request)),
    enabled: settingsFor(country).hasLimit,
  })
}
