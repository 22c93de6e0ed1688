import { createStore } from 'zustand/vanilla'
import { AmountFormatter } from '../../design-system/money/amount-formatter'
import { appSession } from '../../host-bridge/session'
import { equals, textOf } from '../../records'
import { VisibilityAction } from '../actions/visibility'
import type { ComponentEvent } from '../events/component-event'
import type { Answered, SduiPageController } from '../page/sdui-page-controller'
import { followUps, type Step } from './follow-ups'
import { type FormStore, formStore, type Values, without } from './form-store'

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
  /** Whether a value of the user is valid; undefined where there is no such value any more. */
  readonly judge?: (value: unknown) => boolean | undefined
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

/** One form of a page: its fields under the ids of their components. Each component reads its own field alone. */
export class SduiFormState {
  readonly fields = createStore<Readonly<Record<string, FormField>>>(() => ({}))
  private readonly store: FormStore

  constructor(
    readonly sdui: SduiPageController,
    readonly id: string,
  ) {
    this.store = formStore.of(sdui.page)
  }

  /**
   * A field that is there already stays as it is, and one whose component goes keeps its value. What a first value sets off
   * finds all fields that have come with it.
   */
  register(id: string, field: FormField, event?: ComponentEvent) {
    const fields = this.fields.getState()
    if (fields[id]) return
    Object.assign(fields, { [id]: field })
    this.described.set(id, field)
    this.tell(() => event && this.run(event, id))
  }
  private readonly described = new Map<string, FormField>()

  /** The page is described anew: what the user has made of a field stays, under the rules of now. All else is new. */
  renew(id: string, field: FormField, event?: ComponentEvent) {
    const [known, before] = [this.fields.getState()[id], this.described.get(id)]
    if (!known || !before) return
    this.described.set(id, field)
    const valid = field.judge ? field.judge(known.value) : known.valid
    const isKept = !equals(known.value, before.value) && valid !== undefined
    const visible = known.visible === before.visible ? field.visible : known.visible
    const { first, value, text } = known
    this.fields.setState({ [id]: { ...field, ...(isKept && { first, value, text, valid }), visible } })
    if (!isKept && !equals(field.value, before.value)) this.tell(() => event && this.run(event, id))
  }

  /** These fields are no longer the page's: they are neither sent nor kept. */
  forget(ids: readonly string[]) {
    this.fields.setState(without(this.fields.getState(), ids), true)
    this.store.save(this.id, {}, ids)
  }

  /** The form isn't valid without this field until the returned function is called: when its component goes. */
  ask(id: string): () => void {
    const question = { id }
    this.asked.add(question)
    this.tell()
    return () => {
      this.asked.delete(question)
      this.tell()
    }
  }
  private readonly asked = new Set<{ readonly id: string }>()

  /** Fields come and go by the hundred, so those who listen hear of all at once. */
  private tell(start?: () => unknown) {
    if (this.starting.length === 0) queueMicrotask(() => this.announce())
    this.starting.push(start)
  }
  private starting: (undefined | (() => unknown))[] = []

  private announce() {
    const starting = this.starting
    this.starting = []
    this.fields.setState({})
    for (const start of starting) start?.()
  }

  get isValid() {
    const fields = this.fields.getState()
    return Array.from(this.asked).every(({ id }) => fields[id] && (fields[id].valid || !fields[id].visible))
  }

  /** What the form sends: the values of the fields that are seen and valid. */
  get values(): Values {
    const sent = Object.entries(this.fields.getState()).filter(
      ([, { visible, valid, value }]) => visible && valid && value !== undefined && value !== null,
    )
    return Object.fromEntries(sent.map(([id, { value }]) => [id, value]))
  }

  /**
   * With what other pages have left for this form. What its own fields held when it was saved is out of date; what was put
   * beside them counts.
   */
  get valuesWithStore(): Values {
    const fields = this.fields.getState()
    const { saved, added } = this.store.kept(this.id)
    const left = Object.entries(saved).filter(([id]) => !fields[id])
    return { ...this.values, ...Object.fromEntries(left), ...added }
  }

  /** The value of a field, "amount", or of one of its entries, "address.city". */
  lookup(path: string): { readonly value: unknown; readonly invalid: boolean } {
    const [id = '', key] = path.split('.')
    const field = this.fields.getState()[id]
    if (!field) return { value: undefined, invalid: true }
    return { value: key === undefined ? field.value : Object(field.value)[key], invalid: !field.valid }
  }

  /** Changes a field by the user's hand, and runs what hangs on it. */
  change(id: string, { value, valid, text = '', toggled = [], event, leaveEvent }: FieldChange) {
    const field = this.fields.getState()[id]
    if (!field) return undefined
    this.set(id, { ...field, value, text, valid: valid ?? field.valid })
    if ([event, leaveEvent].some(event => event?.action instanceof VisibilityAction)) this.toggleVisibility(toggled)
    if (leaveEvent && leaveEvent !== event) this.run(leaveEvent, id)
    return event && this.run(event, id)
  }

  /** What is hidden goes back to its first value. */
  toggleVisibility(ids: readonly string[]) {
    const toggled: Record<string, FormField> = {}
    for (const id of ids) {
      const field = toggled[id] ?? this.fields.getState()[id]
      if (field) toggled[id] = { ...field, ...(field.visible && field.first), visible: !field.visible }
    }
    this.fields.setState(toggled)
  }

  /** Fills in the result of a sum. */
  compute(id: string, amount: number) {
    const field = this.fields.getState()[id]
    if (!field) return
    const { event, ...result } = field.take?.(amount) ?? {
      value: AmountFormatter(amount, appSession.country.currency),
    }
    const first = { text: '', valid: field.valid, ...result }
    this.set(id, { ...field, ...first, first })
  }

  /** A press on a button of the form, which counts again when it has ended. */
  submit(event: ComponentEvent | undefined, place: string) {
    return this.sdui.once(place, () => this.proceed(event))
  }

  /** Goes on with what was filled in. Without anything to do, the form's values are kept for the next pages. */
  proceed(event: ComponentEvent | undefined) {
    if (event?.action || event?.analytics) return this.run(event)
    this.saveToStore()
    return undefined
  }

  /** Runs an event within the form, whose values go along, and what follows from it. `changed` is the field that it belongs to. */
  run(event: ComponentEvent, changed?: string): Promise<unknown> | undefined {
    const eventOf = (field: string) => this.fields.getState()[field]?.take?.(0).event
    const [first, ...others] = followUps(event, changed, eventOf)
    const runOthers = () => {
      for (const step of others) this.runStep(step)
    }
    return first && this.runStep(first, runOthers)
  }

  private runStep({ event: { action, analytics }, targets }: Step, then = () => {}) {
    this.sdui.report(analytics, this.textsFor(analytics?.params))
    if (action && 'runInForm' in action) return this.sdui.attempt(() => action.runInForm(this, targets, then))
    return this.sdui.run(action, this.values)
  }

  /** Sends the form's values with an action. What earlier pages have left behind is used up by it. */
  async send(action: { send(sdui: SduiPageController, values: Values): Promise<Answered> }) {
    const { next } = await action.send(this.sdui, this.valuesWithStore)
    this.store.empty(this.id)
    await next
  }

  saveToStore() {
    this.store.save(this.id, this.values, Object.keys(this.fields.getState()))
  }

  /** Analytics name fields of the form by their ids, and get what the user reads there. */
  private textsFor(params: Readonly<Record<string, string>> = {}): Values {
    const fields = this.fields.getState()
    return Object.fromEntries(
      Object.entries(params).flatMap(([key, id]) => (fields[id]?.visible ? [[key, textOf(fields[id].text)]] : [])),
    )
  }

  private set(id: string, field: FormField) {
    this.store.overrule(this.id, id)
    this.fields.setState({ [id]: field })
  }
}
