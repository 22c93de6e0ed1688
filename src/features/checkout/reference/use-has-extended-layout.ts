import { countryConfigFor } from '../../../host-bridge/country'
import { useCountry } from '../../../screen-kit/navigation/use-page'

/** In Colombia, the page also shows a barcode image, a warning and maximum amounts. */
export const useHasExtendedLayout = () => countryConfigFor({ CO: true, default: false }, useCountry().code)
