import { array, boolean, nested, record } from '../../records'
import { action } from '../engine/action'
import type { Values } from '../engine/form-store'
import type { SduiFormState } from '../engine/sdui-form-state'
import type { SduiPageController, SendResult } from '../engine/sdui-page-controller'
import type { ActionsEvent } from '../page/actions-event'
import { FirebaseRequestAction } from './firebase-request'
import { HttpRequestAction } from './http-request'
import { QuillmoreNavigationAction } from './quillmore-navigation'

export class ActionListParams extends record('ActionListParams', { actions: array(action) }) {}

export class MultipleActionsData extends record('MultipleActionsData', { params: nested(ActionListParams) }) {}

export class MultipleActionsAction extends record('MultipleActionsAction', {
  data: nested(MultipleActionsData),
  close_flow: boolean.optional(),
}) {
  async send(sdui: SduiPageController, extraValues?: Values, form?: SduiFormState): Promise<SendResult> {
    const { actions } = this.data.params
    // Navigate last, because a closed page sends no requests.
    const ordered = [...actions.filter(action => !isNavigation(action)), ...actions.filter(isNavigation)]
    const results = await Promise.all(
      ordered.map((action): SendResult | Promise<SendResult> => {
        if ('send' in action) return sdui.send(action, sendsFormValues(action) ? extraValues : undefined, form)
        return {
          next: form && isNavigation(action) ? sdui.runAndLogErrors(() => action.runInForm(form)) : sdui.run(action),
        }
      }),
    )
    const failures = results.map(({ failure }) => failure)
    return {
      next: Promise.all(results.map(({ next }) => next)),
      failure: failures.find(failure => failure === 'rejected') ?? failures.find(failure => failure !== undefined),
    }
  }
}

const isNavigation = (action: ActionsEvent): action is QuillmoreNavigationAction =>
  action instanceof QuillmoreNavigationAction

/** Requests without `params` send the form values. */
const sendsFormValues = (action: ActionsEvent) =>
  (action instanceof HttpRequestAction || action instanceof FirebaseRequestAction) && !action.data.params
