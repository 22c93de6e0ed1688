import { signal } from '../../screen-kit/navigation/signal'

/** Sent when the module itself has changed what a rewards home shows. */
export const rewardsChanged = signal()
