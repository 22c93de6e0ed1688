import { signal } from '../../../screen-kit/navigation/signal'

/** A bill was saved, renamed or deleted: pages that show the saved ones load them anew. */
export const savedBillsChanged = signal()
