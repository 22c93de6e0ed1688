import { signal } from '../../../screen-kit/navigation/signal'

/** Sent when the user's invitation code may have become another one. */
export const codeChanged = signal()
