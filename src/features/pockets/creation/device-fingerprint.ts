import { MessageSuccess } from '../../../host-bridge/host-message'
import { sendToHost } from '../../../host-bridge/host-messages'
import { anything, map, readJson } from '../../../records'

/** What the host tells the backend about the device, if it does. */
export async function deviceFingerprint() {
  const answer = await sendToHost('getFingerprint')
  if (!(answer instanceof MessageSuccess) || !answer.result) return undefined
  try {
    return readJson(map(anything), answer.result)
  } catch {
    return undefined // the backend takes pockets without one
  }
}
