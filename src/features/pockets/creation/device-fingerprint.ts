import { askHost } from '../../../host-bridge/host-messages'
import { anything, map } from '../../../records'

/** What the host tells the backend about the device, if it does. */
export const deviceFingerprint = () => askHost('getFingerprint', map(anything)).catch(() => undefined) // taken without one
