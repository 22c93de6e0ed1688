import { flag, list, nested, record } from '../../records'
import type { Values } from '../forms/form-store'
import type { Answered, SduiPageController } from '../page/sdui-page-controller'
import { action } from './action'
import type { ActionsEvent } from './actions-event'
import { FirebaseRequestAction } from './firebase-request'
import { HttpRequestAction } from './http-request'
import { QuillmoreNavigationAction } from './quillmore-navigation'

export class ActionListParams extends record('ActionListParams', { actions: list(action) }) {}

export class MultipleActionsData extends record('MultipleActionsData', { params: nested(ActionListParams) }) {}

export class MultipleActionsAction extends record('MultipleActionsAction', {
  data: nested(MultipleActionsData),
  close_flow: flag.optional(),
}) {
  get leadsOn() {
    return this.data.params.actions.some(leadsOn)
  }

  async send(sdui: SduiPageController, extra?: Values): Promise<Answered> {
    const { actions } = this.data.params
    // Nothing is sent from a page that was left.
    const inTurn = [...actions.filter(action => !leadsOn(action)), ...actions.filter(leadsOn)]
    const answers = await Promise.all(
      inTurn.map((action): Answered | Promise<Answered> =>
        'send' in action ? sdui.send(action, takesValues(action) ? extra : undefined) : { next: sdui.run(action) },
      ),
    )
    const ends = answers.map(({ end }) => end)
    return {
      next: Promise.all(answers.map(({ next }) => next)),
      end: ends.find(end => end === 'refused') ?? ends.find(end => end !== undefined),
    }
  }
}

const leadsOn = (action: ActionsEvent) => action instanceof QuillmoreNavigationAction

/** Those that send values, and have none of their own. */
const takesValues = (action: ActionsEvent) =>
  (action instanceof HttpRequestAction || action instanceof FirebaseRequestAction) && !action.data.params
