import { signal } from '../../screen-kit/navigation/signal'

/** An action asks every server-driven page to load anew. */
export const sduiReload = signal()
