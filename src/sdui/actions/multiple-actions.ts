import { flag, list, nested, record } from '../../records'
import type { Values } from '../forms/form-store'
import type { SduiFormState } from '../forms/sdui-form-state'
import type { Answered, SduiPageController } from '../page/sdui-page-controller'
import { action } from './action'
import type { ActionsEvent } from './actions-event'
import { FirebaseRequestAction } from './firebase-request'
import { HttpRequestAction } from './http-request'

export class ActionListParams extends record('ActionListParams', { actions: list(action) }) {}

export class MultipleActionsData extends record('MultipleActionsData', { params: nested(ActionListParams) }) {}

export class MultipleActionsAction extends record('MultipleActionsAction', {
  data: nested(MultipleActionsData),
  close_flow: flag.optional(),
}) {
  async send(sdui: SduiPageController, extra?: Values): Promise<Answered> {
    const { actions } = this.data.params
    return { next: Promise.all(actions.map(action => sdui.run(action, takesValues(action) ? extra : undefined))) }
  }

  runInForm(form: SduiFormState) {
    return form.send(this)
  }
}

/** Those that send values, and have none of their own. */
const takesValues = (action: ActionsEvent) =>
  (action instanceof HttpRequestAction || action instanceof FirebaseRequestAction) && !action.data.params
