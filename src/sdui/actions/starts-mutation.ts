import type { ActionsEvent } from '../page/actions-event'
import { FirebaseRequestAction } from './firebase-request'
import { HttpRequestAction } from './http-request'
import { MultipleActionsAction } from './multiple-actions'
import { parseMethod } from './parse-method'

/** Returns true if the action, or its follow-up action, sends a request that changes data. */
export function startsMutation(action: ActionsEvent | undefined): boolean {
  if (!action) return false
  if (action instanceof MultipleActionsAction) return action.data.params.actions.some(startsMutation)
  const { method, on_success_action: followUp } = Object(action.data)
  return 'send' in action && method !== undefined ? parseMethod(method) !== 'get' : startsMutation(followUp?.action)
}

type SubmitAction = MultipleActionsAction | HttpRequestAction | FirebaseRequestAction

/** Returns true if the action sends the form values in a mutation. */
export const submitsForm = (action: ActionsEvent): action is SubmitAction =>
  action instanceof MultipleActionsAction
    ? action.data.params.actions.some(submitsForm)
    : (action instanceof HttpRequestAction || action instanceof FirebaseRequestAction) && startsMutation(action)
