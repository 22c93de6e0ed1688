import { location } from '../../host-bridge/device'
import { LocationSuccess } from '../../host-bridge/device-arguments'
import { dictionary, parseJson, unknown } from '../../records'

/** Where the device is, as texts. */
export async function getCoordinates() {
  const answer = await location()
  if (!(answer instanceof LocationSuccess)) return undefined
  const { latitude, longitude } = parseJson(dictionary(unknown), answer.result)
  return { latitude: String(latitude), longitude: String(longitude) }
}
