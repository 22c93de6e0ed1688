import { askHost } from '../../../host-bridge/host-messages'
import { dictionary, unknown } from '../../../records'

/** Returns undefined after an error, because the backend doesn't require the fingerprint. */
export const getDeviceFingerprint = () => askHost('getFingerprint', dictionary(unknown)).catch(() => undefined)
