import { withCircuitBreaker } from '../../host-bridge/call-host'
import { onHostMessage, pushedMessageIds, sendToHost } from '../../host-bridge/host-messages'
import { currentCountry } from '../../host-bridge/session'
import { parseJson } from '../../records'
import { DeviceInfo } from './records'

/** Returns request headers with the currency, the device model and the location of the user. */
export async function deviceHeaders(): Promise<Record<string, string>> {
  const device = parseDeviceInfo(await requestDeviceInfo())
  const { currency } = await currentCountry()
  return {
    currency_code: currency.code,
    os: 'android',
    ...(device && {
      device_manufacturer: device.manufacturer ?? '',
      device_model: device.model,
      lat: device.latitude,
      long: device.longitude,
    }),
  }
}

/** Requests the device data from the host. Resolves to undefined after a timeout. */
function requestDeviceInfo(): Promise<string | undefined> {
  let unsubscribe = () => {}
  const reply = new Promise<string | undefined>(resolve => {
    unsubscribe = onHostMessage(({ messageId, params }) => {
      // The reply has no fixed message ID, so the first message with an unknown ID counts.
      if (!pushedMessageIds.includes(messageId)) resolve(params)
    })
  })
  void sendToHost('getInfoDevice')
  return withCircuitBreaker('getInfoDevice', 8000, reply)
    .catch(() => undefined)
    .finally(unsubscribe)
}

const parseDeviceInfo = (params: string | undefined) => (params ? parseJson(DeviceInfo, params) : undefined)
