import { signal } from '../../screen-kit/navigation/signal'

/** Sent after all that may have changed a pocket, or made or deleted one. */
export const pocketsChanged = signal()
