import { signal } from '../../screen-kit/navigation/signal'

/** Sent after all that may have changed what the user hears of. */
export const preferenceChanged = signal()
