import { signal } from '../../screen-kit/navigation/signal'

/** A bill was paid, saved, renamed or deleted: pages that show what is due or was paid load it anew. */
export const billsChanged = signal()
