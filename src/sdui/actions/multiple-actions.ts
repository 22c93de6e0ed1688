import { array, boolean, nested, record } from '../../records'
import type { Values } from '../forms/form-store'
import type { SduiFormState } from '../forms/sdui-form-state'
import type { SduiPageController, SendResult } from '../page/sdui-page-controller'
import { action } from './action'
import type { ActionsEvent } from './actions-event'
import { FirebaseRequestAction } from './firebase-request'
import { HttpRequestAction } from './http-request'
import { QuillmoreNavigationAction } from './quillmore-navigation'

export class ActionListParams extends record('ActionListParams', { actions: array(action) }) {}

export class MultipleActionsData extends record('MultipleActionsData', { params: nested(ActionListParams) }) {}

export class MultipleActionsAction extends record('MultipleActionsAction', {
  data: nested(MultipleActionsData),
  close_flow: boolean.optional(),
}) {
  async send(sdui: SduiPageController, extra?: Values, form?: SduiFormState): Promise<SendResult> {
    const { actions } = this.data.params
    // Nothing is sent from a page that was left.
    const inTurn = [...actions.filter(action => !leadsOn(action)), ...actions.filter(leadsOn)]
    const answers = await Promise.all(
      inTurn.map((action): SendResult | Promise<SendResult> => {
        if ('send' in action) return sdui.send(action, takesValues(action) ? extra : undefined, form)
        return { next: form && leadsOn(action) ? sdui.attempt(() => action.runInForm(form)) : sdui.run(action) }
      }),
    )
    const ends = answers.map(({ failure }) => failure)
    return {
      next: Promise.all(answers.map(({ next }) => next)),
      failure: ends.find(end => end === 'rejected') ?? ends.find(end => end !== undefined),
    }
  }
}

const leadsOn = (action: ActionsEvent): action is QuillmoreNavigationAction =>
  action instanceof QuillmoreNavigationAction

/** Those that send values, and have none of their own. */
const takesValues = (action: ActionsEvent) =>
  (action instanceof HttpRequestAction || action instanceof FirebaseRequestAction) && !action.data.params
