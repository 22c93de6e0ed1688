import { equals, formatValue } from '../../records'
import { MathEvaluationAction } from '../actions/math-evaluation'
import { startsMutation, submitsForm } from '../actions/starts-mutation'
import { ComponentEvent } from '../events/component-event'
import type { SduiPageController, SendingAction } from '../page/sdui-page-controller'
import { ComputedFields, formulasOf } from './computed-fields'
import {
  type Choice,
  createField,
  eventsOf,
  type FieldChange,
  type FieldConfig,
  type FormField,
  type FormFields,
} from './form-fields'
import { type FormStore, formStore, omitBy, type Values } from './form-store'

/** A form, as one part of its page has it. */
export class SduiFormState {
  readonly computed = new ComputedFields(this)
  private readonly store: FormStore

  constructor(
    readonly sdui: SduiPageController,
    readonly id: string,
    private readonly fields: FormFields,
  ) {
    this.store = formStore.get(sdui.page)
  }

  get changes() {
    return this.fields.changes
  }

  /** The fields whose components are in this part of the page. */
  get ownFields() {
    return this.fields.fieldsIn(this.sdui.scope)
  }

  ownField(id: string): FormField | undefined {
    return this.ownFields.get(id)
  }

  private get scopeView() {
    return this.fields.visibleFrom(this.sdui.scope)
  }

  /** The fields that the ids refer to in this part of the page. */
  get fieldsById() {
    return this.scopeView.fields
  }

  find(id: string): FormField | undefined {
    return this.fieldsById.get(id)
  }

  notify() {
    this.fields.notify()
  }

  update(id: string, change: Partial<FormField>) {
    const field = this.find(id)
    if (field) this.fields.set(id, { ...field, ...change })
  }

  /**
   * Takes a field as its component describes it now. What the user has made of it stays, under the rules of now. `before` is the form in
   * which the component stood when it was drawn last: it may have become one of several since, and so a part of its own.
   */
  register(id: string, described: FieldConfig, before?: SduiFormState) {
    const own = this.ownField(id)
    const known = own ?? before?.ownField(id)
    if (own?.config.attributes === described.attributes) return
    const field = renewed(known, createField(described, this.sdui.scope))
    this.fields.set(id, field)
    this.fields.scheduleNotify(this.computed.recomputeAll)
    const starts = described.runsOnMount && !equals(field.value, known?.value)
    if (starts) this.fields.scheduleNotify(() => this.run(eventsOf(this.ownField(id))[0], id))
  }

  /** The form isn't valid without this field until the returned function is called: when its component goes. */
  require(id: string) {
    return this.fields.require(this.sdui.scope, id)
  }

  get isValid() {
    return this.scopeView.isValid
  }

  /** What the form sends: the values of the fields that are seen and valid. */
  get values(): Values {
    const sent = Array.from(this.fieldsById).filter(
      ([, { visible, valid, value }]) => visible && valid && value !== undefined && value !== null,
    )
    return Object.fromEntries(sent.map(([id, { value }]) => [id, value]))
  }

  /** What was collected for the form, as it says that now: what the user fills in here counts alone. */
  get storedValues(): Values {
    const stored = this.store.valuesOf(this.id)
    return { ...omitBy(stored, this.isFilledInHere), ...omitBy(this.values, id => !(id in stored)) }
  }

  get valuesWithStore(): Values {
    return { ...this.values, ...this.storedValues }
  }

  private readonly isFilledInHere = (id: string) => Boolean(this.find(id)?.visible && this.find(id)?.config.validate)

  /** The value of a field, "amount", or of one of its entries, "address.city". */
  lookup(path: string): { readonly value: unknown; readonly invalid: boolean } {
    const [id = '', key] = path.split('.')
    const field = this.find(id)
    if (!field) return { value: undefined, invalid: true }
    return { value: key === undefined ? field.value : Object(field.value)[key], invalid: !field.valid }
  }

  /** Changes a field by the user's hand, and runs what hangs on it. */
  change(id: string, { value, valid, text = '', toggled = [], event, leaveEvent }: FieldChange) {
    const field = this.ownField(id)
    if (!field) return undefined
    const before = field.config.textInput ? undefined : (field.choice ?? field)
    this.setChoice(id, { value, text, valid: valid ?? field.valid, toggled, previous: before }, toggled)
    if (leaveEvent && leaveEvent !== event) this.run(withoutMutation(leaveEvent), id)
    return this.run(event, id)
  }

  private setChoice(id: string, choice: Choice, toggled: readonly string[]) {
    const field = this.ownField(id)
    if (!field) return
    const { value, text, valid } = choice
    this.fields.setByUser(id, { ...field, value, text, valid, choice, isComputed: false })
    this.toggleVisibility(toggled)
    this.computed.recompute([id, ...toggled], formulasOf(this.ownField(id)))
  }

  /** What is hidden goes back to its first value. */
  toggleVisibility(ids: readonly string[]) {
    for (const id of ids) {
      const field = this.find(id)
      if (field?.visible) this.store.discard(this.id, [id], { [id]: field.value })
      this.update(id, { ...(field?.visible && field.initial), visible: !field?.visible })
    }
    this.fields.notify()
  }

  /** Whether a button may go on: none orders anything before all is there that the form asks for. */
  canRun(event: ComponentEvent | undefined) {
    return this.isValid || !startsMutation(event?.action)
  }

  /** A press on a button or a row of the form, which counts again when it has ended. */
  submit(event: ComponentEvent | undefined, place: string) {
    return this.sdui.runOnce(place, () => this.proceed(event))
  }

  /** Goes on with what was filled in, or with a choice. Without anything to do, that is kept. */
  proceed(event: ComponentEvent | undefined, choice?: string) {
    if (event?.action || event?.analytics) return this.run(event, choice)
    this.saveToStore(choice === undefined ? 'updateAllPages' : 'update')
    return undefined
  }

  private saveToStore(way: 'updateAllPages' | 'update') {
    const { values } = this
    this.store[way](this.id, known => ({ ...omitBy(known, this.isFilledInHere), ...values }))
  }

  /** Runs an event within the form, whose values go along. `changed` is the field that it belongs to. */
  run(event: ComponentEvent | undefined, changed?: string): Promise<unknown> | undefined {
    if (!event) return undefined
    const { action, analytics } = event
    this.sdui.report(analytics, this.textsFor(analytics?.params))
    // The sums that hang on a field have followed it already.
    if (changed !== undefined && action instanceof MathEvaluationAction) return undefined
    if (action && 'runInForm' in action) return this.sdui.attempt(() => action.runInForm(this))
    if (action && 'send' in action) return this.send(action, changed)
    return this.sdui.run(action, this.values)
  }

  /** Sends an action, with the form's values where it takes any. */
  private async send(action: SendingAction, changed?: string) {
    const field = changed === undefined ? undefined : this.ownField(changed)
    if (field?.config.textInput && !field.valid && startsMutation(action)) return // it is still being typed
    const sent = this.store.valuesOf(this.id)
    const { next, failure } = await this.sdui.send(action, this.valuesWithStore, this)
    if (changed !== undefined && failure === 'rejected' && startsMutation(action))
      this.revertChoice(changed, field?.choice)
    // What was collected for an order goes with it, once the next page has been told. A choice uses up nothing.
    const forget = () =>
      !failure && changed === undefined && submitsForm(action) && this.store.removeSent(this.id, sent)
    this.sdui.page.onClose(forget)
    await next
    forget()
  }

  /** A refused choice gives way to the one before that wasn't, unless another one has come since. */
  private revertChoice(id: string, refused: Choice | undefined) {
    if (refused) refused.isRejected = true
    let choice = this.ownField(id)?.choice
    if (!choice?.isRejected) return
    const toggled: string[] = []
    for (; choice.isRejected && choice.previous; choice = choice.previous) toggled.push(...(choice.toggled ?? []))
    this.setChoice(id, choice, toggled)
  }

  /** Analytics name fields of the form by their ids, and get what the user reads there. */
  private textsFor(params: Readonly<Record<string, string>> = {}): Values {
    return Object.fromEntries(
      Object.entries(params).flatMap(([key, id]) => {
        const field = this.find(id)
        return field?.visible ? [[key, formatValue(field.text)]] : []
      }),
    )
  }
}

/** A field whose component is described anew. A value that is offered no more gives way. */
function renewed(known: FormField | undefined, now: FormField): FormField {
  const { config: described, scope } = now
  if (!known) return now
  const isValid = described.validate ? described.validate(known.value) : known.valid
  const isKept = !equals(known.value, known.config.value) && isValid !== undefined
  return {
    ...(isKept ? { ...known, valid: isValid } : now),
    visible: known.visible === known.config.visible ? described.visible : known.visible,
    config: described,
    scope,
  }
}

/** An option that is left isn't ordered once more. */
const withoutMutation = ({ type, analytics, action }: ComponentEvent) =>
  new ComponentEvent({ type, analytics, action: startsMutation(action) ? undefined : action })
