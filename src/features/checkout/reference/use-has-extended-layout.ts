import { countryConfigFor } from '../../../host-bridge/country'
import { useCountry } from '../../../screen-kit/navigation/use-page'

/** True in countries whose references can include a barcode image, a warning and the maximum amounts. */
export const useHasExtendedLayout = () => countryConfigFor({ CO: true, default: false }, useCountry().code)
