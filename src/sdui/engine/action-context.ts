import { capturePress, type PressHandler } from '../../design-system/press/use-press'
import type { Action } from './action'
import type { Values } from './form-store'
import type { SduiFormState } from './sdui-form-state'
import type { SduiPageController } from './sdui-page-controller'
import type { RequestOutcome, Submission } from './submission'

/** Describes how an action was started. */
export interface ActionOrigin {
  /** The id of the component whose event runs the action. */
  readonly componentId?: string
  /** The form of the component, if it belongs to one. */
  readonly form?: SduiFormState
  /** The values that requests send, and pages receive: those of the form, or a payment token from the host. */
  readonly values?: Values
  /** The id of the field whose value has changed, if this has started the action. */
  readonly changedId?: string
  /** True if the action is one of several in a list. */
  readonly isInList?: boolean
  /** True if the action runs because the host has opened the page. */
  readonly isStartedByHost?: boolean
  /** True if the action runs because the user is leaving the page. */
  readonly isAbandonment?: boolean
  readonly submission?: Submission
  /** Runs a handler that keeps the pressed component disabled, even if the press itself has ended, for example in a native screen. */
  readonly runWhileDisabled?: (handler: PressHandler) => void
}

/** What an action can use: its page, and the form that it belongs to. */
export interface ActionContext extends ActionOrigin {
  /** The controller of the page, or of the modal or card that contains the component. */
  readonly sdui: SduiPageController
  readonly runWhileDisabled: (handler: PressHandler) => void
  /**
   * Runs an action that belongs to this one, such as each action of a list, or the one that the user has confirmed. It submits the form in the
   * same way as this action. Never throws.
   */
  runWithForm(action: Action | undefined, changes?: ActionOrigin): Promise<unknown> | undefined
  /**
   * Runs an action that follows this one, for example after a response or a native screen. It gets no form values, because this action has
   * already sent them. Never throws.
   */
  runWithoutForm(action: Action | undefined, changes?: ActionOrigin): Promise<unknown> | undefined
  /** Call it with each request, so that the form learns its outcome. */
  trackRequest<T>(request: Promise<T>, getOutcome: (data: T) => RequestOutcome): Promise<T>
}

/** Runs the action of an event. Call it when the event starts, because it remembers which component the user has pressed. */
export function runAction(
  sdui: SduiPageController,
  action: Action | undefined,
  start: ActionOrigin,
): Promise<unknown> | undefined {
  if (!action || sdui.pageState.closed) return undefined
  const origin = { runWhileDisabled: capturePress(), ...start }
  const { componentId, isStartedByHost, isAbandonment, runWhileDisabled } = origin
  return sdui.runAndLogErrors(() =>
    action.run({
      ...origin,
      sdui,
      runWithForm: (next, changes) => runAction(sdui, next, { ...origin, ...changes }),
      runWithoutForm: (next, changes) =>
        runAction(sdui, next, { componentId, isStartedByHost, isAbandonment, runWhileDisabled, ...changes }),
      trackRequest: (request, getOutcome) => start.submission?.track(request, getOutcome) ?? request,
    }),
  )
}
