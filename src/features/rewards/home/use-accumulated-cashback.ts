import { useQuery } from '@tanstack/react-query'
import { send } from '../../../host-bridge/backend-request'
import { withTimeout } from '../../../host-bridge/call-host'
import { useCountry } from '../../../screen-kit/navigation/use-page'
import { backendQuery } from '../../../screen-kit/use-backend-query'
import { settingsFor } from '../country-settings'
import { accumulatedCashback } from './requests'

/** Loads the amount of cashback that counts towards the limit. */
export function useAccumulatedCashback() {
  const country = useCountry()
  const request = accumulatedCashback(country.code)
  return useQuery({
    ...backendQuery(request),
    // The home page waits for this request, but no longer than 5 seconds.
    queryFn: () => withTimeout(5000, send(request)),
    enabled: settingsFor(country).hasLimit,
  })
}
