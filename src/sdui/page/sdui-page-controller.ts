import { PressGuard } from '../../design-system/press/use-press'
import { blockWhileOpening, refetchOnReturn } from '../../host-bridge/device'
import { logDebug, logError } from '../../host-bridge/logger'
import { track } from '../../host-bridge/tracking'
import { formatValue, getRecordName } from '../../records'
import { hadNoEffect } from '../../screen-kit/mutations/mutation-errors'
import type { ActionsEvent } from '../actions/actions-event'
import { type ComponentEvent, type EventAnalytics, type EventType, findEvent } from '../events/component-event'
import { FormFields } from '../forms/form-fields'
import type { Values } from '../forms/form-store'
import { SduiFormState } from '../forms/sdui-form-state'
import { isInModal, modalScope } from './scopes'
import type { SduiPageState } from './sdui-page-state'

/** A press handler. The pressed component stays disabled until the returned promise has settled. */
export type Handler = () => Promise<unknown> | undefined

/** The result of an action that sends a request. */
export interface SendResult {
  /** Resolves when the next action has finished, for example an action in the response. */
  readonly next: Promise<unknown> | undefined
  /** `unknown` if the backend may have executed the request. */
  readonly failure?: 'rejected' | 'unknown'
}

export type SendingAction = Extract<ActionsEvent, { send: unknown }>

/** Runs the actions of a server-driven page, and contains its forms. */
export class SduiPageController {
  private readonly presses = new Map<string, PressGuard>()
  private readonly forms = new Map<string, SduiFormState>()
  isRunningShowEvents = false

  constructor(
    readonly pageState: SduiPageState,
    /** The id of a modal or card, or empty for the page itself. See `scopes.ts`. */
    readonly scope = '',
  ) {}

  get page() {
    return this.pageState.page
  }

  get view() {
    return this.pageState.view
  }

  inScope(scope: string): SduiPageController {
    const { controllers } = this.pageState
    const controller = controllers.get(scope) ?? new SduiPageController(this.pageState, scope)
    controllers.set(scope, controller)
    return controller
  }

  /** Returns a press handler that runs the first event of the given type, or `undefined` if there is none. */
  getHandler(
    events: readonly ComponentEvent[],
    componentId?: string,
    type: EventType = 'click',
    key = componentId,
  ): Handler | undefined {
    const event = findEvent(events, type)
    if (!event?.action && !event?.analytics) return undefined
    const { action, analytics } = event
    const press: Handler | undefined =
      action && 'pressHandler' in action
        ? action.pressHandler(this, componentId)
        : () => {
            this.trackEvent(analytics)
            return this.run(action)
          }
    return press && (() => this.runExclusively(`${key} ${type}`, press))
  }

  /** Runs an action, if the page is still open. */
  run(action: ActionsEvent | undefined, extraValues?: Values): Promise<unknown> | undefined {
    if (!action || this.pageState.closed) return undefined
    if ('send' in action) return this.send(action, extraValues).then(({ next }) => next)
    if ('open' in action) {
      const needsRefetch = !('needsRefetch' in action) || action.needsRefetch
      return this.runAndLogErrors(() => (needsRefetch ? refetchOnReturn : blockWhileOpening)(action.open(this)))
    }
    if ('run' in action) this.runAndLogErrors(() => action.run(this, extraValues))
    else logDebug(`Unimplemented action: ${getRecordName(action)}`)
    return undefined
  }

  /** Runs an action that sends a request. Errors are logged and returned as `failure`. */
  async send(action: SendingAction, extraValues?: Values, form?: SduiFormState): Promise<SendResult> {
    try {
      return await action.send(this, extraValues, form)
    } catch (error) {
      logError('Server-driven page', error)
      return { next: undefined, failure: hadNoEffect(error) ? 'rejected' : 'unknown' }
    }
  }

  /** Runs the action of an event from a backend response, and tracks its analytics. */
  runEvent({ action, analytics }: ComponentEvent) {
    const running = this.run(action)
    this.trackEvent(analytics)
    return running
  }

  /** Tracks an analytics event. If `values` aren't empty, they replace the parameters of the event. */
  trackEvent(analytics: EventAnalytics | undefined, values: Values = {}) {
    if (!analytics) return
    const params = Object.entries(values).map(([key, value]) => [key, formatValue(value)])
    track(analytics.name ?? '', params.length > 0 ? Object.fromEntries(params) : analytics.params)
  }

  /** Runs a task and logs its error instead of throwing, so that the next action still runs. */
  runAndLogErrors(task: () => unknown): Promise<unknown> | undefined {
    const fail = (error: unknown) => logError('Server-driven page', error)
    try {
      const running = task()
      return running instanceof Promise ? running.catch(fail) : undefined
    } catch (error) {
      fail(error)
      return undefined
    }
  }

  /** Does nothing if a handler with the same key is still running. */
  runExclusively(key: string, handler: Handler) {
    const guard = this.presses.get(key) ?? new PressGuard()
    this.presses.set(key, guard)
    return guard.press(handler)
  }

  form(id: string): SduiFormState {
    const { fields: allFields } = this.pageState
    const fields = allFields.get(id) ?? new FormFields()
    allFields.set(id, fields)
    const form = this.forms.get(id) ?? new SduiFormState(this, id, fields)
    this.forms.set(id, form)
    return form
  }

  /** Closes the open modal. An action inside a modal can only close that modal. */
  closeModal() {
    const { modal } = this.view.getState()
    if (modal && isInModal(this.scope) && !this.scope.startsWith(modalScope(modal.name))) return
    this.view.setState({ modal: undefined })
  }

  /** True if the current action runs because the host app has opened the page. */
  get isStartedByHost() {
    return this.isRunningShowEvents && this.page.options.name === this.page.visit.name
  }

  /** True while the page runs its "abandon" events after it has closed. */
  get isClosing() {
    return this.page.closed && !this.pageState.closed
  }
}
