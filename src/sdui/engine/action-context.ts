import { logError } from '../../host-bridge/logger'
import { hadNoEffect } from '../../screen-kit/mutations/mutation-errors'
import type { Action } from './action'
import type { Values } from './form-store'
import type { SduiFormState } from './sdui-form-state'
import type { SduiPageController } from './sdui-page-controller'

/** Describes how an action was started. */
export interface ActionOrigin {
  /** The id of the component whose event runs the action. */
  readonly componentId?: string
  /** The form of the component, if it belongs to one. */
  readonly form?: SduiFormState
  /** The values that requests send, and pages receive: those of the form, or a payment token from the host app. */
  readonly values?: Values
  /** The id of the field that the user has changed, if this has started the action. */
  readonly changedId?: string
  /** True if the action is one of several in a list. */
  readonly isInList?: boolean
  /** True if the action runs because the host app has opened the page. */
  readonly isStartedByHost?: boolean
  /** Updates the form after each request. */
  readonly onResult?: (outcome: RequestOutcome) => unknown
}

/** `submitted`: a mutation has sent the values. `unknown`: the request has failed, but the backend may have executed it. */
export type RequestOutcome = 'submitted' | 'rejected' | 'unknown'

/** What an action can use: its page, and the form that it belongs to. */
export interface ActionContext extends ActionOrigin {
  /** The controller of the page, or of the modal or card that contains the component. */
  readonly sdui: SduiPageController
  /**
   * Runs another action in this context, for example after the user has confirmed it. `changes` replace parts of the context. Never throws,
   * so that the next action still runs.
   */
  run(action: Action | undefined, changes?: ActionOrigin): Promise<unknown> | undefined
}

/** For actions that follow a response or a native screen. The form values have already been sent, or belong to the first action. */
export const withoutForm = {
  form: undefined,
  values: undefined,
  changedId: undefined,
  isInList: undefined,
  onResult: undefined,
} satisfies ActionOrigin

export function createActionContext(sdui: SduiPageController, origin: ActionOrigin): ActionContext {
  const context: ActionContext = {
    ...origin,
    sdui,
    run: (action, changes) =>
      action && runAction(action, changes ? createActionContext(sdui, { ...origin, ...changes }) : context),
  }
  return context
}

function runAction(action: Action, context: ActionContext): Promise<unknown> | undefined {
  if (context.sdui.pageState.closed) return undefined
  const fail = (error: unknown) => {
    logError('Server-driven page', error)
    context.onResult?.(hadNoEffect(error) ? 'rejected' : 'unknown')
  }
  try {
    const running = action.run(context)
    return running instanceof Promise ? running.catch(fail) : undefined
  } catch (error) {
    fail(error)
    return undefined
  }
}
