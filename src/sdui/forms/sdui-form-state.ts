import { createStore } from 'zustand/vanilla'
import { textOf } from '../../records'
import { VisibilityAction } from '../actions/visibility'
import type { ComponentEvent } from '../events/component-event'
import type { SduiPageController } from '../page/sdui-page-controller'
import { formStore, type Values } from './form-store'

/** One input of a form, or something else that rules show, hide or fill in. */
export interface FormField<Value = unknown> {
  readonly value: Value
  readonly initialValue: Value
  /** What the user reads for the value; analytics send it. */
  readonly text: string
  readonly required: boolean
  readonly visible: boolean
  readonly valid: boolean
}

interface FieldChange {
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

  constructor(
    readonly page: SduiPageController,
    readonly id: string,
  ) {}

  /** A field that is there already stays as it is. Fields come by the hundred, so those who listen hear of all at once. */
  register(id: string, field: FormField) {
    const fields = this.fields.getState()
    if (fields[id]) return
    Object.assign(fields, { [id]: field })
    if (!this.isFilling) queueMicrotask(() => this.announce())
    this.isFilling = true
  }
  private isFilling = false

  private announce() {
    this.isFilling = false
    this.fields.setState({})
  }

  get isValid() {
    return isValidForm(this.fields.getState())
  }

  /** What the form sends: the values of the fields that are seen and valid. */
  get values(): Values {
    const sent = Object.entries(this.fields.getState()).filter(
      ([, { visible, valid, value }]) => visible && valid && value !== undefined && value !== null,
    )
    return Object.fromEntries(sent.map(([id, { value }]) => [id, value]))
  }

  get valuesWithStore(): Values {
    return { ...this.values, ...formStore.of(this.id) }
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
    if (leaveEvent) this.run(leaveEvent)
    return event && this.run(event)
  }

  /** What is hidden goes back to its first value. */
  toggleVisibility(ids: readonly string[]) {
    const fields = { ...this.fields.getState() }
    for (const id of ids) {
      const field = fields[id]
      if (field)
        fields[id] = { ...field, visible: !field.visible, value: field.visible ? field.initialValue : field.value }
    }
    this.fields.setState(fields)
  }

  /** Fills in a field that others are the source of. */
  compute(id: string, value: unknown) {
    const field = this.fields.getState()[id]
    if (field) this.set(id, { ...field, value, initialValue: value })
  }

  /** A press on a button of the form. Without anything to do, the form's values are kept for the next pages. */
  submit(event: ComponentEvent | undefined) {
    if (event?.action || event?.analytics) return this.page.once(event, () => this.run(event))
    this.saveToStore()
    return undefined
  }

  /** Runs an event within the form, whose values go along. */
  run({ action, analytics }: ComponentEvent): Promise<unknown> | undefined {
    this.page.report(analytics, this.textsFor(analytics?.params))
    if (action && 'runInForm' in action) return this.page.attempt(() => action.runInForm(this))
    return this.page.run(action, this.values)
  }

  /** Sends the form's values with an action. What earlier pages have left behind is used up by it. */
  async send(action: { send(page: SduiPageController, values: Values): Promise<unknown> }) {
    await action.send(this.page, this.valuesWithStore)
    formStore.empty(this.id)
  }

  saveToStore() {
    formStore.add(this.id, this.values)
  }

  /** Analytics name fields of the form by their ids, and get what the user reads there. */
  private textsFor(params: Readonly<Record<string, string>> = {}): Values {
    const fields = this.fields.getState()
    return Object.fromEntries(
      Object.entries(params).flatMap(([key, id]) => (fields[id]?.visible ? [[key, textOf(fields[id].text)]] : [])),
    )
  }

  private set(id: string, field: FormField) {
    this.fields.setState({ [id]: field })
  }
}

export const isValidForm = (fields: Readonly<Record<string, FormField>>) =>
  Object.values(fields).every(({ required, visible, valid }) => valid || !required || !visible)
