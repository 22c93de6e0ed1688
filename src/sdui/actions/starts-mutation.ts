import { parseMethod } from '../parse-method'
import type { ActionsEvent } from './actions-event'
import { FirebaseRequestAction } from './firebase-request'
import { HttpRequestAction } from './http-request'
import { MultipleActionsAction } from './multiple-actions'

/** Whether an action sends more than a question, or leads to one that does. */
export function startsMutation(action: ActionsEvent | undefined): boolean {
  if (!action) return false
  if (action instanceof MultipleActionsAction) return action.data.params.actions.some(startsMutation)
  const { method, on_success_action: next } = Object(action.data)
  return 'send' in action && method !== undefined ? parseMethod(method) !== 'get' : startsMutation(next?.action)
}

type OrderingAction = MultipleActionsAction | HttpRequestAction | FirebaseRequestAction

/** Whether it orders something with the values of the form in which it runs. */
export const submitsForm = (action: ActionsEvent): action is OrderingAction =>
  action instanceof MultipleActionsAction
    ? action.data.params.actions.some(submitsForm)
    : (action instanceof HttpRequestAction || action instanceof FirebaseRequestAction) && startsMutation(action)
