import { PressGuard } from '../../design-system/press/use-press'
import { logDebug, logError } from '../../host-bridge/logger'
import { track } from '../../host-bridge/tracking'
import { getRecordName } from '../../records'
import { type ActionOrigin, runAction } from './action-context'
import { type ComponentEvent, type EventAnalytics, type EventType, findEvent } from './component-event'
import { FormFields } from './form-fields'
import type { Values } from './form-store'
import { isInModal, modalScope } from './scopes'
import { SduiFormState } from './sdui-form-state'
import type { SduiPageState } from './sdui-page-state'
import { toParameter } from './to-parameter'

/** A press handler. The pressed component stays disabled until the returned promise has settled. */
export type Handler = () => Promise<unknown> | undefined

/** The fields of a component that `getHandler` needs. */
interface EventSource {
  /** Some actions wait for a reply of the host to this component. They can't run without an id. */
  readonly id?: string
  readonly attributes?: object
  readonly events: readonly ComponentEvent[]
}

interface HandlerOptions {
  readonly type?: EventType
  /** Distinguishes events that can run at the same time. Default: the id of the component. */
  readonly key?: string
  /** The form whose values are submitted. Default: the form of the component, if it belongs to one. */
  readonly formId?: string
  readonly isStartedByHost?: boolean
}

/** Runs the actions of a server-driven page, and contains its forms. */
export class SduiPageController {
  private readonly presses = new Map<string, PressGuard>()
  private readonly forms = new Map<string, SduiFormState>()

  constructor(
    readonly pageState: SduiPageState,
    /** The id of a modal or card, or empty for the page itself. See `scopes.ts`. */
    readonly scope = '',
    /** The controllers of modals and cards. */
    private readonly scopes = new Map<string, SduiPageController>(),
  ) {}

  get page() {
    return this.pageState.page
  }

  get view() {
    return this.pageState.view
  }

  inScope(scope: string): SduiPageController {
    const controller = this.scopes.get(scope) ?? new SduiPageController(this.pageState, scope, this.scopes)
    this.scopes.set(scope, controller)
    return controller
  }

  /**
   * Returns a function that runs an event of a component, for example when the user presses it, or `undefined` if there is no event. In a
   * form, the event submits the form values. While the event is running, further calls are ignored.
   */
  getHandler(
    { id, attributes, events }: EventSource,
    { type = 'click', key = id, formId = getFormId(attributes), isStartedByHost }: HandlerOptions = {},
  ): Handler | undefined {
    const event = findEvent(events, type)
    const origin = { componentId: id, isStartedByHost, isAbandonment: type === 'abandon' }
    const run =
      formId === undefined ? this.getHandlerOutsideForm(event, origin) : () => this.form(formId).submit(event, origin)
    if (!run && event?.action) this.logMistake(`The component "${key}" can't run its ${getRecordName(event.action)}`)
    return run && (() => this.runExclusively(`${key} ${type}`, run))
  }

  private getHandlerOutsideForm(event: ComponentEvent | undefined, origin: ActionOrigin): Handler | undefined {
    if (!event?.action && !event?.analytics) return undefined
    const { action, analytics } = event
    if (action && !action.isPressable(origin.componentId)) return undefined
    return () => {
      if (!action || action.isTracked) this.trackEvent(analytics)
      return runAction(this, action, origin)
    }
  }

  /** Tracks an analytics event. If `values` aren't empty, they replace the parameters of the event. */
  trackEvent(analytics: EventAnalytics | undefined, values: Values = {}) {
    if (!analytics) return
    const params = Object.entries(values).map(([key, value]) => [key, toParameter(value)])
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

  /** Logs a mistake in the description of the page, so that its author finds it in the journal of the host. */
  logMistake(message: string) {
    this.page.runOnce(message, () => logDebug(`Mistake in the page: ${message}`))
  }

  /** Does nothing if a handler with the same key is still running. */
  private runExclusively(key: string, handler: Handler) {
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
}

/** Returns the id of the form that a component belongs to, if any. */
function getFormId(attributes: object = {}) {
  const { form_id, is_form_type = true } = attributes as { readonly form_id?: string; readonly is_form_type?: boolean }
  return (is_form_type && form_id) || undefined
}
