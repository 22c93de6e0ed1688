import { countryConfigFor } from '../../../host-bridge/country'
import { useCountry } from '../../../screen-kit/navigation/use-page'

/** Returns true in countries whose payment slips can also show a barcode image, a warning and maximum amounts. */
export const useHasExtendedLayout = () => countryConfigFor({ CO: true, default: false }, useCountry().code)
