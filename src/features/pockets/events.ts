import { track } from '../../host-bridge/tracking'

/** What the pockets report about the user's way through them. */
export const events = {
  listViewed: 'ZELP_ACCOUNT_POCKET_LIST_VIEWED',
  listAction: 'ZELP_ACCOUNT_POCKET_LIST_ACTION',
} as const

export const trackListAction = (ACTION: 'CREATE_POCKET' | 'SELECT_POCKET') => track(events.listAction, { ACTION })
