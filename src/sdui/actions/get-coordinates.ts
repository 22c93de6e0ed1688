import { location } from '../../host-bridge/device'
import { LocationSuccess } from '../../host-bridge/device-arguments'
import { dictionary, parseJson, unknown } from '../../records'

/** Returns the position of the device, or `undefined` if the host can't determine it. */
export async function getCoordinates() {
  const reply = await location()
  if (!(reply instanceof LocationSuccess)) return undefined
  const { latitude, longitude } = parseJson(dictionary(unknown), reply.result)
  return { latitude: String(latitude), longitude: String(longitude) }
}
