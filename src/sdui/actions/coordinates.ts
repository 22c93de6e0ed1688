import { location } from '../../host-bridge/device'
import { LocationSuccess } from '../../host-bridge/device-arguments'
import { anything, map, readJson } from '../../records'

/** Where the device is, as texts. */
export async function coordinates() {
  const answer = await location()
  if (!(answer instanceof LocationSuccess)) return undefined
  const { latitude, longitude } = readJson(map(anything), answer.result)
  return { latitude: String(latitude), longitude: String(longitude) }
}
