import { withCircuitBreaker } from '../../host-bridge/call-host'
import { onHostMessage, pushedMessageIds, sendToHost } from '../../host-bridge/host-messages'
import { currentCountry } from '../../host-bridge/session'
import { parseJson } from '../../records'
import { DeviceInfo } from './records'

/** The phone on which a loan is taken, and where. */
export async function deviceHeaders(): Promise<Record<string, string>> {
  const device = deviceIn(await askForDevice())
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

/**
 * The answer comes as a message of its own, under whatever name the host gives it. A host that stays silent doesn't hold the
 * loan up.
 */
function askForDevice(): Promise<string | undefined> {
  let stopListening = () => {}
  const answer = new Promise<string | undefined>(resolve => {
    stopListening = onHostMessage(({ messageId, params }) => {
      if (!pushedMessageIds.includes(messageId)) resolve(params)
    })
  })
  void sendToHost('getInfoDevice')
  return withCircuitBreaker('getInfoDevice', 8000, answer)
    .catch(() => undefined)
    .finally(stopListening)
}

const deviceIn = (params: string | undefined) => (params ? parseJson(DeviceInfo, params) : undefined)
