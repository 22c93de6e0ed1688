import { askHost } from '../../../host-bridge/host-messages'
import { dictionary, unknown } from '../../../records'

/** Resolves to undefined if the host app has no fingerprint. The backend accepts new pockets without one. */
export const deviceFingerprint = () => askHost('getFingerprint', dictionary(unknown)).catch(() => undefined)
