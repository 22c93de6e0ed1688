import { askHost } from '../../../host-bridge/host-messages'
import { anything, map } from '../../../records'

/** Resolves to undefined if the host has no fingerprint. The backend accepts new pockets without one. */
export const deviceFingerprint = () => askHost('getFingerprint', map(anything)).catch(() => undefined)
