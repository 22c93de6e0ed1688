import { signal } from '../../screen-kit/navigation/signal'

/** Sent while nobody knows whether a choice was saved. Once it was, its page knows without asking. */
export const preferenceInDoubt = signal()
