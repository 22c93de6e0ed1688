import { requestErrorMessage } from '../../host-bridge/request-errors'
import { track } from '../../host-bridge/tracking'
import type { AttemptFailure } from './pocket-failure-view'
import type { Pocket } from './records'

export const events = {
  listViewed: 'ZELP_ACCOUNT_POCKET_LIST_VIEWED',
  listAction: 'ZELP_ACCOUNT_POCKET_LIST_ACTION',
  benefitsAction: 'ZELP_ACCOUNT_POCKET_BENEFITS_ACTION',
  creationViewed: 'ZELP_ACCOUNT_POCKET_CREATION_VIEWED',
  creationAction: 'ZELP_ACCOUNT_POCKET_CREATION_ACTION',
  goalViewed: 'ZELP_ACCOUNT_POCKET_CREATION_GOAL_VIEWED',
  goalAction: 'ZELP_ACCOUNT_POCKET_CREATION_GOAL_ACTION',
  created: 'ZELP_ACCOUNT_POCKET_CREATION_SUCCESS',
  settingsViewed: 'ZELP_ACCOUNT_POCKET_SETTINGS_VIEWED',
  settingsAction: 'ZELP_ACCOUNT_POCKET_SETTINGS_ACTION',
  editViewed: 'ZELP_ACCOUNT_POCKET_EDIT_NAME_VIEWED',
  editAction: 'ZELP_ACCOUNT_POCKET_EDIT_NAME_ACTION',
  deleted: 'ZELP_ACCOUNT_POCKET_CLOSE_MODAL_SUCCESS',
  notDeleted: 'ZELP_ACCOUNT_POCKET_CLOSE_MODAL_ERROR',
} as const

export const trackListAction = (ACTION: 'CREATE_POCKET' | 'SELECT_POCKET') => track(events.listAction, { ACTION })

export const pocketParams = (pocket: Pocket | undefined) => ({
  POCKET_NAME: pocket?.additionalData?.name ?? '',
  POCKET_CODE: pocket?.id ?? '',
})

export const trackFailure = (
  { error, isFinal }: AttemptFailure,
  params: { SERVICE_URL: string; ORIGIN_FLOW: string; TRACEABILITY_ID: string },
) =>
  track(isFinal ? 'ZELP_ACCOUNT_ERROR_PERSIST_VIEWED' : 'ZELP_ACCOUNT_ERROR_VIEWED', {
    BACKEND_ERROR: requestErrorMessage(error),
    ...params,
  })
