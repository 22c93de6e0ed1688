import { createStore } from 'zustand/vanilla'
import { PressGuard } from '../../design-system/press/use-press'
import { refetchOnReturn } from '../../host-bridge/device'
import { onHostMessage } from '../../host-bridge/host-messages'
import type { RequestApi } from '../../host-bridge/host-request'
import { logDebug, logError } from '../../host-bridge/logger'
import { track } from '../../host-bridge/tracking'
import { formatValue, recordNameOf } from '../../records'
import { hadNoEffect } from '../../screen-kit/mutations/mutation-errors'
import type { Page } from '../../screen-kit/navigation/page'
import type { ActionsEvent } from '../actions/actions-event'
import type { ComponentConfig } from '../component-config'
import { type ComponentEvent, type EventAnalytics, type EventType, eventOf } from '../events/component-event'
import { FormFields } from '../forms/form-fields'
import { formStore, type Values } from '../forms/form-store'
import { SduiFormState } from '../forms/sdui-form-state'
import { handleFlowReply, type PendingFlow } from './handle-flow-reply'
import { fieldPath, fieldPathsOn, isInSheet, sheetScope } from './scopes'
import { TopicSubscriptions } from './topic-subscriptions'

/** Where the actions of a page send their own requests. */
export interface SduiRequestConfig {
  readonly api: RequestApi
  /** Ends where an action's own part begins. */
  readonly path: string
  readonly headers: Readonly<Record<string, string>>
  /** What the page was opened with. */
  readonly given?: Values
}

/** Its promise is pending while it sends or opens something. */
export type Handler = () => Promise<unknown> | undefined

/** What has been sent is answered, and that may have led to something else. */
export interface SendResult {
  readonly next: Promise<unknown> | undefined
  /** What was ordered hasn't been done, as far as anybody knows. */
  readonly failure?: 'rejected' | 'unknown'
}

export type SendingAction = Extract<ActionsEvent, { send: unknown }>

/** What a page shows besides its own components. */
export interface SduiView {
  /** It stands there, and isn't that of last time, which is only looked at until today's has come. */
  readonly isLive?: boolean
  readonly modal?: SduiModal
  /** The texts by which the page's cells were chosen last. */
  readonly filter?: readonly string[]
}

export interface SduiModal {
  /** Tells it from other sheets of the page. */
  readonly name: string
  readonly loading: boolean
  readonly content?: readonly ComponentConfig[]
}

/**
 * What a server-driven page is besides its components: it runs their events and holds their forms. It lives as long as the page, also
 * when the backend describes that anew: what was pressed or typed goes on.
 */
export class SduiPageController {
  readonly view = createStore<SduiView>(() => ({}))
  /** Flows of the host that have yet to say how they ended, under the id of the component that was pressed. */
  readonly pending = new Map<string, PendingFlow>()
  /** The containers to which the host's answers come, by their ids. */
  readonly containers = new Set<string>()
  readonly topics: TopicSubscriptions
  /** Shares a picture of what the page has for that, if it has anything. */
  readonly capture: { share?: (title: string, settling: number) => Promise<void> } = {}
  /** Sent as headers once an action has asked for it. */
  readonly lastLocation: Record<string, string> = {}

  constructor(
    readonly page: Page,
    public requests: SduiRequestConfig,
    /** Asks for the page anew: what pulling it down does. */
    readonly reload?: () => Promise<unknown>,
  ) {
    this.topics = new TopicSubscriptions(page)
    page.onClose(() => {
      for (const leave of this.exitHandlers) leave()
      this.closed = true
    })
    page.onClose(
      onHostMessage(message => {
        for (const container of [...this.containers]) handleFlowReply(this, container, message)
      }),
    )
  }

  /** Shows the page, or renews it in place. What was filled in stays, except for fields that it no longer has. */
  show(root: ComponentConfig, isKept = false) {
    this.view.setState({ isLive: !isKept })
    if (this.root && this.root !== root && this.fields.size > 0) {
      const left = fieldPathsOn(root)
      const gone = new Set(Array.from(fieldPathsOn(this.root)).filter(place => !left.has(place)))
      for (const [id, fields] of this.fields) {
        const ids = fields.remove(place => gone.has(fieldPath(id, place)))
        formStore.get(this.page).discard(id, ids)
      }
    }
    this.root = root
  }
  root?: ComponentConfig

  /**
   * What a press runs: the analytics of the component's event, then its action. None where the component has no such
   * event. While an action sends or opens something, further presses in the same `place` only wait for it.
   */
  handlerOf(
    events: readonly ComponentEvent[],
    componentId?: string,
    type: EventType = 'click',
    place = componentId,
  ): Handler | undefined {
    const event = eventOf(events, type)
    if (!event?.action && !event?.analytics) return undefined
    const { action, analytics } = event
    const press: Handler | undefined =
      action && 'pressed' in action
        ? action.pressed(this, componentId)
        : () => {
            this.report(analytics)
            return this.run(action)
          }
    return press && (() => this.runOnce(`${place} ${type}`, press))
  }

  /**
   * Runs an action with values that its caller adds to its own. What it sends or opens is to be waited for. On a page that
   * was left, a late answer changes nothing.
   */
  run(action: ActionsEvent | undefined, extra?: Values): Promise<unknown> | undefined {
    if (!action || this.closed) return undefined
    if ('send' in action) return this.send(action, extra).then(({ next }) => next)
    if ('open' in action) return this.attempt(() => refetchOnReturn(action.open(this)))
    if ('run' in action) this.attempt(() => action.run(this, extra))
    else logDebug(`Unimplemented action: ${recordNameOf(action)}`)
    return undefined
  }

  /** The same for what is sent, with how that has ended. It never fails. */
  async send(action: SendingAction, extra?: Values, form?: SduiFormState): Promise<SendResult> {
    try {
      return await action.send(this, extra, form)
    } catch (error) {
      logError('Server-driven page', error)
      return { next: undefined, failure: hadNoEffect(error) ? 'rejected' : 'unknown' }
    }
  }

  /** The backend's word on what to do next: its action first, then its analytics. */
  runEvent({ action, analytics }: ComponentEvent) {
    const running = this.run(action)
    this.report(analytics)
    return running
  }

  /** The caller's values take the place of the event's own properties. */
  report(analytics: EventAnalytics | undefined, values: Values = {}) {
    if (!analytics) return
    const given = Object.entries(values).map(([key, value]) => [key, formatValue(value)])
    track(analytics.name ?? '', given.length > 0 ? Object.fromEntries(given) : analytics.params)
  }

  /** A failure is logged, and stops nothing else. */
  attempt(task: () => unknown): Promise<unknown> | undefined {
    const fail = (error: unknown) => logError('Server-driven page', error)
    try {
      const running = task()
      return running instanceof Promise ? running.catch(fail) : undefined
    } catch (error) {
      fail(error)
      return undefined
    }
  }

  /**
   * The same press again waits for the end of the first, and orders nothing. It is known by its place on the page, since a page that is
   * described anew brings new events.
   */
  runOnce(place: string, press: Handler) {
    const presses = this.presses.get(this.part + place) ?? new PressGuard()
    this.presses.set(this.part + place, presses)
    return presses.press(press)
  }
  private readonly presses = new Map<string, PressGuard>()

  form(id: string): SduiFormState {
    const fields = this.fields.get(id) ?? new FormFields()
    this.fields.set(id, fields)
    const form = this.forms.get(this.part + id) ?? new SduiFormState(this, id, fields)
    this.forms.set(this.part + id, form)
    return form
  }
  private readonly forms = new Map<string, SduiFormState>()
  /** Of each form of the page. */
  private readonly fields = new Map<string, FormFields>()

  /**
   * The page as one of its parts has it. What is pressed, filled in and shown there belongs to that part, though others of the same
   * template have all the same ids.
   */
  inScope(scope: string): SduiPageController {
    const known = this.parts.get(scope)
    if (known) return known
    // All else is read from the page; what is assigned to a part is only that part's own.
    const own: SduiPageController = Object.create(this.whole)
    this.parts.set(scope, own)
    return Object.assign(own, { part: scope })
  }
  readonly part: string = ''
  private readonly parts = new Map<string, SduiPageController>()
  private readonly whole: SduiPageController = this

  /** Closes the page's sheet, unless another one stands there by now than that in which this was ordered. */
  closeSheet() {
    const { modal } = this.view.getState()
    if (modal && isInSheet(this.part) && !this.part.startsWith(sheetScope(modal.name))) return
    this.view.setState({ modal: undefined })
  }

  /** What the components do that are seen, when they are left. */
  readonly exitHandlers = new Set<() => void>()
  isShowing = false

  /** What is ordered now, the page orders by being shown, and the host may open it again. */
  get isStartedByHost() {
    return this.isShowing && this.page.options.name === this.page.visit.name
  }

  /** The page has gone from the stack, and its "abandon" events run. */
  get isClosing() {
    return this.page.closed && !this.closed
  }
  private closed = false
}
