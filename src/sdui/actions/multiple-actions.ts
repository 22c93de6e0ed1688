import { flag, list, nested, record } from '../../records'
import { action } from './action'

export class ActionListParams extends record('ActionListParams', { actions: list(action) }) {}

export class MultipleActionsData extends record('MultipleActionsData', { params: nested(ActionListParams) }) {}

export class MultipleActionsAction extends record('MultipleActionsAction', {
  data: nested(MultipleActionsData),
  close_flow: flag.optional(),
}) {}
