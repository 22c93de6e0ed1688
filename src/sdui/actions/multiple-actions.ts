import { array, boolean, nested, record } from '../../records'
import { action, actionRecord } from '../engine/action'
import type { ActionContext } from '../engine/action-context'

export class ActionListParams extends record('ActionListParams', { actions: array(action) }) {}

export class MultipleActionsData extends record('MultipleActionsData', { params: nested(ActionListParams) }) {}

export class MultipleActionsAction extends actionRecord('MultipleActionsAction', {
  data: nested(MultipleActionsData),
  close_flow: boolean.optional(),
}) {
  override get isRepeatable() {
    return this.data.params.actions.every(({ isRepeatable }) => isRepeatable)
  }

  override get formulas() {
    return this.data.params.actions.flatMap(({ formulas }) => formulas)
  }

  override run(context: ActionContext) {
    const { actions } = this.data.params
    // Open other pages last, because a closed page sends no requests.
    const ordered = [...actions.filter(({ opensPage }) => !opensPage), ...actions.filter(({ opensPage }) => opensPage)]
    return Promise.all(ordered.map(action => context.runWithForm(action, { isInList: true })))
  }
}
