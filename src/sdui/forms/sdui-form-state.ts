import { createStore, type StoreApi } from 'zustand/vanilla'
import { gatedText } from '../../copies/gated-copies'
import { AmountFormatter } from '../../design-system/money/amount-formatter'
import { showErrorAlert } from '../../host-bridge/alerts'
import { appSession } from '../../host-bridge/session'
import { equals, textOf } from '../../records'
import { FailureCopies } from '../../screen-kit/copies'
import { MathEvaluationAction } from '../actions/math-evaluation'
import { MultipleActionsAction } from '../actions/multiple-actions'
import { orders, ordersForm } from '../actions/orders'
import { VisibilityAction } from '../actions/visibility'
import { ComponentEvent } from '../events/component-event'
import type { Answered, SduiPageController, SendingAction } from '../page/sdui-page-controller'
import { followUps, type Step } from './follow-ups'
import { type FormStore, formStore, type Values } from './form-store'

interface FieldValue {
  readonly value: unknown
  /** What the user reads for the value; analytics send it. */
  readonly text: string
  readonly valid: boolean
}

/** One input of a form, or something else that rules show, hide or fill in. */
export interface FormField extends FieldValue {
  /** What it goes back to when it is hidden. */
  readonly first: FieldValue
  readonly visible: boolean
  /** What an input for amounts makes of the result of a sum. Others show it as money. */
  readonly take?: (amount: number) => FieldChange
  /** Of what the user fills in: whether such a value is valid; undefined where it is offered no more. */
  readonly judge?: (value: unknown) => boolean | undefined
  /** What was typed stays, whatever comes of an order that it has started. */
  readonly isTyped?: boolean
  /** The result of a sum. */
  readonly isComputed?: boolean
}

/** A field as its component brings it. */
export interface Described {
  readonly field: FormField
  readonly attributes: object
  /** What hangs on a value. */
  readonly eventOf?: (value: unknown) => ComponentEvent | undefined
  /** The first value counts as if the user had chosen it. */
  readonly starts?: boolean
}

export interface FieldChange {
  readonly value: unknown
  readonly valid?: boolean
  readonly text?: string
  /** The fields to show or hide with it. */
  readonly toggled?: readonly string[]
  readonly event?: ComponentEvent
  /** The event of the option that is left. */
  readonly leaveEvent?: ComponentEvent
}

type Fields = Readonly<Record<string, FormField>>

/**
 * A form, as one part of a page has it: the page itself, or a sheet over it. A field belongs to the component that shows it: those of
 * two sheets have the same id where one template has made them.
 */
export class SduiFormState {
  /** The fields of each part, under the ids of their components. Each component reads its own alone. */
  readonly fields: StoreApi<Readonly<Record<string, Fields>>>
  private readonly asked: Set<{ readonly part: string; readonly id: string }>
  /** The sheets whose fields count for the whole page, the latest last. */
  private readonly sheets: Set<string>
  private readonly store: FormStore

  constructor(
    readonly sdui: SduiPageController,
    readonly id: string,
    page?: SduiFormState,
  ) {
    this.fields = page?.fields ?? createStore(() => ({}))
    this.asked = page?.asked ?? new Set()
    this.sheets = page?.sheets ?? new Set()
    this.store = formStore.of(sdui.page)
  }

  /** The fields of this part. */
  get own(): Fields {
    return this.fields.getState()[this.sdui.part] ?? none
  }

  /** The part whose field counts here: the nearest, and an input before a text of the same name. */
  private partOf(id: string) {
    const all = this.fields.getState()
    const parts = [...this.sheets, '', this.sdui.part].filter(part => all[part]?.[id])
    return parts.findLast(part => all[part]?.[id]?.judge) ?? parts.at(-1) ?? this.sdui.part
  }

  private find(id: string): FormField | undefined {
    return this.fields.getState()[this.partOf(id)]?.[id]
  }

  private put(fields: Fields) {
    const all = { ...this.fields.getState() }
    for (const [id, field] of Object.entries(fields)) {
      const part = this.partOf(id)
      all[part] = { ...all[part], [id]: field }
    }
    this.fields.setState(all)
  }

  /** All fields that count here, by their ids. */
  private get counting(): Fields {
    const all = this.fields.getState()
    const ids = ['', ...this.sheets, this.sdui.part].flatMap(part => Object.keys(all[part] ?? none))
    return Object.fromEntries(ids.map(id => [id, all[this.partOf(id)]?.[id]])) as Fields // they all are there
  }

  /**
   * Takes a component's field as it is drawn. What the user has made of it stays, also when the page is described anew, then under the
   * rules of now. Another component, which has come to stand in the same sheet, brings its own.
   */
  register(id: string, now: Described) {
    const { own, sdui } = this
    this.store.joinWithForm(sdui.page)
    if (sdui.part) this.bringForward(id, now.field)
    const [known, before] = [own[id], this.described.get(id)]
    if (known && before?.attributes === now.attributes) return
    this.described.set(id, now)
    if (known && before && (!sdui.part || equals(before.attributes, now.attributes)))
      return this.renew(id, known, before)

    // Nobody is told before all have come.
    Object.assign(this.fields.getState(), { [sdui.part]: Object.assign(own === none ? {} : own, { [id]: now.field }) })
    this.tell(() => now.starts && this.run(now.eventOf?.(now.field.value), id))
  }
  private readonly described = new Map<string, Described>()

  private renew(id: string, known: FormField, before: Described) {
    const now = this.described.get(id) ?? before
    const { field } = now
    const valid = field.judge ? field.judge(known.value) : known.valid
    const isKept = !equals(known.value, before.field.value) && valid !== undefined
    const visible = known.visible === before.field.visible ? field.visible : known.visible
    const { first, value, text, isComputed } = known
    this.put({ [id]: { ...field, ...(isKept && { first, value, text, valid, isComputed }), visible } })

    const event = now.eventOf?.(field.value)
    const isNew = !isKept && !equals(field.value, before.field.value)
    this.tell(isNew && now.starts && !isSum(event) ? () => this.run(event, id) : undefined)
    this.tell(this.addUp)
  }

  /** A sum follows what it is made of, also where that has come with the page. */
  private readonly addUp = () => {
    for (const [id, { field, eventOf, starts }] of this.described) {
      const { value, isComputed } = this.own[id] ?? { isComputed: true }
      const event = isComputed || (equals(value, field.value) && !starts) ? undefined : eventOf?.(value)
      if (isSum(event)) this.run(new ComponentEvent({ type: event.type, action: event.action }), id)
    }
  }

  /** Of the sheets of one template, only what was filled in last counts on the page and in other sheets. */
  private bringForward(id: string, { judge }: FormField) {
    const { part } = this.sdui
    const all = this.fields.getState()
    for (const other of this.sheets) if (other === part || (judge && all[other]?.[id]?.judge)) this.sheets.delete(other)
    this.sheets.add(part)
  }

  /** These fields are no longer the page's: they are neither sent nor kept. */
  forget(ids: readonly string[]) {
    const left = Object.entries(this.fields.getState()).map(([part, fields]) => [part, without(fields, ids)])
    this.fields.setState(Object.fromEntries(left))
    this.store.empty(this.id, ids)
  }

  /** The form isn't valid without this field until the returned function is called: when its component goes. */
  ask(id: string): () => void {
    const question = { part: this.sdui.part, id }
    this.asked.add(question)
    this.tell()
    return () => {
      this.asked.delete(question)
      this.tell()
    }
  }

  /** Nor is it valid while its sums are out of date, since what they need is missing. The user reads so once. */
  async askFor<T>(missing: Promise<T>): Promise<T> {
    const isKnown = this.stopAsking !== undefined
    this.stopAsking ??= this.ask('')
    try {
      const found = await missing
      this.stopAsking?.()
      this.stopAsking = undefined
      return found
    } catch (error) {
      if (!isKnown) showErrorAlert(gatedText(FailureCopies, 'errorSubtitle'))
      throw error
    }
  }
  private stopAsking?: () => void

  /** Fields come and go by the hundred, so those who listen hear of all at once. */
  private tell(start?: () => unknown) {
    if (this.starting.size === 0) queueMicrotask(() => this.announce())
    this.starting.add(start)
  }
  private starting = new Set<undefined | (() => unknown)>()

  private announce() {
    const { starting } = this
    this.starting = new Set()
    this.fields.setState({})
    for (const start of starting) start?.()
  }

  get isValid() {
    const all = this.fields.getState()
    return Array.from(this.asked).every(({ part, id }) => {
      const field = all[part]?.[id]
      return field && (field.valid || !field.visible)
    })
  }

  /** What the form sends: the values of the fields that are seen and valid. */
  get values(): Values {
    const sent = Object.entries(this.counting).filter(
      ([, { visible, valid, value }]) => visible && valid && value !== undefined && value !== null,
    )
    return Object.fromEntries(sent.map(([id, { value }]) => [id, value]))
  }

  /** With what other pages have left for this form. What the user fills in here counts alone. */
  get valuesWithStore(): Values {
    const left = Object.entries(this.store.valuesOf(this.id)).filter(([id]) => !this.find(id)?.judge)
    return { ...this.values, ...Object.fromEntries(left) }
  }

  /** The value of a field, "amount", or of one of its entries, "address.city". */
  lookup(path: string): { readonly value: unknown; readonly invalid: boolean } {
    const [id = '', key] = path.split('.')
    const field = this.find(id)
    if (!field) return { value: undefined, invalid: true }
    return { value: key === undefined ? field.value : Object(field.value)[key], invalid: !field.valid }
  }

  /** Changes a field by the user's hand, and runs what hangs on it. */
  change(id: string, { value, valid, text = '', toggled = [], event, leaveEvent }: FieldChange) {
    const field = this.own[id]
    if (!field) return undefined
    this.put({ [id]: { ...field, value, text, valid: valid ?? field.valid, isComputed: false } })
    if ([event, leaveEvent].some(event => event?.action instanceof VisibilityAction)) this.toggleVisibility(toggled)
    if (leaveEvent !== event) this.run(leaveEvent, id)
    return this.run(event, id)
  }

  /** What is hidden goes back to its first value. */
  toggleVisibility(ids: readonly string[]) {
    const toggled: Record<string, FormField> = {}
    for (const id of ids) {
      const field = toggled[id] ?? this.find(id)
      if (field) toggled[id] = { ...field, ...(field.visible && field.first), visible: !field.visible }
    }
    this.put(toggled)
  }

  /** Fills in the result of a sum. */
  compute(id: string, amount: number) {
    const field = this.find(id)
    if (!field) return
    const { event, ...result } = field.take?.(amount) ?? {
      value: AmountFormatter(amount, appSession.country.currency),
    }
    const first = { text: '', valid: field.valid, ...result }
    this.put({ [id]: { ...field, ...first, first, isComputed: true } })
  }

  /** Whether a button may go on with the form as it is. None orders anything while that isn't valid; a main button does nothing then. */
  accepts(event: ComponentEvent | undefined, isMain = false) {
    return this.isValid || !(isMain || orders(event?.action))
  }

  /** A press on a button of the form, which counts again when it has ended. */
  submit(event: ComponentEvent | undefined, place: string) {
    return this.accepts(event) ? this.sdui.once(place, () => this.proceed(event)) : undefined
  }

  /** Goes on with what was filled in. Without anything to do, the form's values are kept for the next pages. */
  proceed(event: ComponentEvent | undefined) {
    if (event?.action || event?.analytics) return this.run(event)
    this.saveToStore()
    return undefined
  }

  /** Runs an event within the form, whose values go along, and what follows from it. `changed` is the field that it belongs to. */
  run(event: ComponentEvent | undefined, changed?: string): Promise<unknown> | undefined {
    if (!event) return undefined
    const eventOf = (field: string) => this.find(field)?.take?.(0).event
    const [first, ...others] = followUps(event, changed, eventOf)
    const runOthers = () => {
      for (const step of others) this.runStep(step)
    }
    return first && this.runStep(first, runOthers, changed)
  }

  private runStep({ event: { action, analytics }, targets }: Step, then = () => {}, changed?: string) {
    this.sdui.report(analytics, this.textsFor(analytics?.params))
    if (action && 'runInForm' in action) return this.sdui.attempt(() => action.runInForm(this, targets, then))
    if (action && 'send' in action) return this.send(action, changed)
    return this.sdui.run(action, this.values)
  }

  /** Sends an action, with the form's values where it takes any. */
  private async send(action: SendingAction, changed?: string) {
    if (action instanceof MultipleActionsAction && action.leadsOn) this.saveToStore()
    // What earlier pages have left for it stays until it is done, so that it can be sent again.
    const empty = this.store.emptyLater(this.id)
    const answer = this.sdui.send(action, this.valuesWithStore)
    const settle = changed !== undefined && orders(action) ? this.settling(changed) : undefined
    const { next, end } = await answer
    if (!end && ordersForm(action)) empty()
    settle?.(end)
    await next
  }

  /** A choice that is an order by itself shows what holds: what was there before it, where it is refused. */
  private settling(id: string) {
    const chosen = this.own[id]
    return (end: Answered['end']) => {
      const [now, before] = [this.own[id], this.described.get(id)]
      if (!chosen || chosen.isTyped || !now || !before) return
      const { value, text, valid } = end === 'refused' ? before.field : chosen
      if (end !== 'refused') this.described.set(id, { ...before, field: { ...before.field, value, text, valid } })
      else if (now.value === chosen.value) this.put({ [id]: { ...now, value, text, valid } })
    }
  }

  saveToStore() {
    const inputs = Object.entries(this.counting).flatMap(([id, { judge }]) => (judge ? id : []))
    this.store.save(this.sdui.page, this.id, this.values, inputs)
  }

  /** Pages that are opened from here are told of each field that they know what it says now. */
  renewStore() {
    const kept = Object.keys(this.store.valuesOf(this.id)).filter(id => this.own[id]?.judge)
    const now = Object.entries(this.values).filter(([id]) => kept.includes(id))
    if (kept.length > 0) this.store.save(this.sdui.page, this.id, Object.fromEntries(now), kept)
  }

  /** Analytics name fields of the form by their ids, and get what the user reads there. */
  private textsFor(params: Readonly<Record<string, string>> = {}): Values {
    return Object.fromEntries(
      Object.entries(params).flatMap(([key, id]) => {
        const field = this.find(id)
        return field?.visible ? [[key, textOf(field.text)]] : []
      }),
    )
  }
}

const none: Fields = {}

const without = (fields: Fields, ids: readonly string[]): Fields =>
  Object.fromEntries(Object.entries(fields).filter(([id]) => !ids.includes(id)))

const isSum = (event: ComponentEvent | undefined): event is ComponentEvent =>
  event?.action instanceof MathEvaluationAction
