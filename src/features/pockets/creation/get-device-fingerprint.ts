import { askHost } from '../../../host-bridge/host-messages'
import { dictionary, unknown } from '../../../records'

/** Asks the host app for the device's fingerprint. Errors are ignored, because the backend doesn't require the fingerprint. */
export const getDeviceFingerprint = () => askHost('getFingerprint', dictionary(unknown)).catch(() => undefined)
