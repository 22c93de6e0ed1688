import { countryConfigFor } from '../../../host-bridge/country'
import { useCountry } from '../../../screen-kit/navigation/use-page'

/** Where it is on, a reference may bring the picture of its own barcode, a warning, and the most that can be paid. */
export const useHasExtendedLayout = () => countryConfigFor({ CO: true, default: false }, useCountry().code)
