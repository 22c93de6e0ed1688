import { useCountry } from '../../../screen-kit/navigation/use-page'
import { useBackendQuery } from '../../../screen-kit/use-backend-query'
import { settingsFor } from '../country-settings'
import { accumulatedCashback } from './requests'

/** Loads the amount of cashback that counts towards the limit. */
export function useAccumulatedCashback() {
  const country = useCountry()
  return useBackendQuery(accumulatedCashback(country.code), { enabled: settingsFor(country).hasLimit })
}
