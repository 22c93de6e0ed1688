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

/** A form in one scope of a page: a sheet or card with the same form id has a `SduiFormState` of its own, but they share their fields. */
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

  /** The fields whose components are in this scope. */
  get ownFields() {
    return this.fields.fieldsIn(this.sdui.scope)
  }

  ownField(id: string): FormField | undefined {
    return this.ownFields.get(id)
  }

  private get scopeView() {
    return this.fields.viewFrom(this.sdui.scope)
  }

  /** The fields to which the ids refer in this scope, including fields of other scopes. */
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
   * Adds the field of a component, or updates it after a refetch of the page. What the user has entered is kept. A refetch can also move
   * the component to another scope; then `previousForm` contains its value.
   */
  register(id: string, config: FieldConfig, previousForm?: SduiFormState) {
    const own = this.ownField(id)
    const previous = own ?? previousForm?.ownField(id)
    if (own?.config.attributes === config.attributes) return
    const field = mergeField(previous, createField(config, this.sdui.scope))
    this.fields.set(id, field)
    this.fields.scheduleNotify(this.computed.recomputeAll)
    const runsEvent = config.runsOnMount && !equals(field.value, previous?.value)
    if (runsEvent) this.fields.scheduleNotify(() => this.run(eventsOf(this.ownField(id))[0], id))
  }

  /** Makes the field required until the returned function is called. */
  require(id: string) {
    return this.fields.require(this.sdui.scope, id)
  }

  get isValid() {
    return this.scopeView.isValid
  }

  /** The values of all visible and valid fields. */
  get values(): Values {
    const sent = Array.from(this.fieldsById).filter(
      ([, { visible, valid, value }]) => visible && valid && value !== undefined && value !== null,
    )
    return Object.fromEntries(sent.map(([id, { value }]) => [id, value]))
  }

  /** The values that this and earlier pages have stored for the form, updated from the fields of this page. */
  get storedValues(): Values {
    const stored = this.store.valuesOf(this.id)
    return { ...omitBy(stored, this.isVisibleInput), ...omitBy(this.values, id => !(id in stored)) }
  }

  get valuesWithStore(): Values {
    return { ...this.values, ...this.storedValues }
  }

  private readonly isVisibleInput = (id: string) => Boolean(this.find(id)?.visible && this.find(id)?.config.validate)

  /** Returns the value of a field, "amount", or of one of its properties, "address.city". */
  lookup(path: string): { readonly value: unknown; readonly invalid: boolean } {
    const [id = '', key] = path.split('.')
    const field = this.find(id)
    if (!field) return { value: undefined, invalid: true }
    return { value: key === undefined ? field.value : Object(field.value)[key], invalid: !field.valid }
  }

  /** Sets a value that the user has entered, and runs its event. */
  change(id: string, { value, valid, text = '', toggled = [], event, previousEvent }: FieldChange) {
    const field = this.ownField(id)
    if (!field) return undefined
    const previous = field.config.textInput ? undefined : (field.choice ?? field)
    this.setChoice(id, { value, text, valid: valid ?? field.valid, toggled, previous }, toggled)
    if (previousEvent && previousEvent !== event) this.run(withoutMutation(previousEvent), id)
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

  /** Shows hidden fields and hides visible ones. A hidden field loses what the user has entered. */
  toggleVisibility(ids: readonly string[]) {
    for (const id of ids) {
      const field = this.find(id)
      if (field?.visible) this.store.discard(this.id, [id], { [id]: field.value })
      this.update(id, { ...(field?.visible && field.initial), visible: !field?.visible })
    }
    this.fields.notify()
  }

  /** False for a mutation while a required field is missing or invalid. Other events, such as opening a help page, always run. */
  canRun(event: ComponentEvent | undefined) {
    return this.isValid || !startsMutation(event?.action)
  }

  /** Runs the event of a button or row. Until it has finished, another press with the same key doesn't run it again. */
  submit(event: ComponentEvent | undefined, key: string) {
    return this.sdui.runOnce(key, () => this.runOrSave(event))
  }

  /**
   * Runs an event. If the event does nothing, the form values are stored instead: for all open pages after a button press, or for this page
   * and the next ones after a change of the field `changedId`.
   */
  runOrSave(event: ComponentEvent | undefined, changedId?: string) {
    if (event?.action || event?.analytics) return this.run(event, changedId)
    this.saveValues(changedId === undefined ? 'updateAllPages' : 'update')
    return undefined
  }

  private saveValues(method: 'updateAllPages' | 'update') {
    const { values } = this
    this.store[method](this.id, stored => ({ ...omitBy(stored, this.isVisibleInput), ...values }))
  }

  /** Runs an event with the form values. `changedId` is the field whose change has triggered the event, if any. */
  run(event: ComponentEvent | undefined, changedId?: string): Promise<unknown> | undefined {
    if (!event) return undefined
    const { action, analytics } = event
    this.sdui.report(analytics, this.textsFor(analytics?.params))
    // After a field change, `recompute` has already run the field's formulas.
    if (changedId !== undefined && action instanceof MathEvaluationAction) return undefined
    if (action && 'runInForm' in action) return this.sdui.runAndLogErrors(() => action.runInForm(this))
    if (action && 'send' in action) return this.send(action, changedId)
    return this.sdui.run(action, this.values)
  }

  private async send(action: SendingAction, changedId?: string) {
    const field = changedId === undefined ? undefined : this.ownField(changedId)
    const isStillTyping = field?.config.textInput && !field.valid
    if (isStillTyping && startsMutation(action)) return

    const storedBefore = this.store.valuesOf(this.id)
    const { next, failure } = await this.sdui.send(action, this.valuesWithStore, this)
    if (changedId !== undefined && failure === 'rejected' && startsMutation(action))
      this.revertChoice(changedId, field?.choice)

    // The next page must receive the values before they are removed, so this waits for the follow-up action or the end of this page.
    const removeSentValues = () =>
      !failure && changedId === undefined && submitsForm(action) && this.store.removeSent(this.id, storedBefore)
    this.sdui.page.onClose(removeSentValues)
    await next
    removeSentValues()
  }

  /** Restores the latest choice that wasn't rejected. Does nothing if the user has chosen another value since. */
  private revertChoice(id: string, rejected: Choice | undefined) {
    if (rejected) rejected.isRejected = true
    let choice = this.ownField(id)?.choice
    if (!choice?.isRejected) return
    const toggled: string[] = []
    for (; choice.isRejected && choice.previous; choice = choice.previous) toggled.push(...(choice.toggled ?? []))
    this.setChoice(id, choice, toggled)
  }

  /** The values of analytics parameters can be field ids. Returns the texts of these fields. */
  private textsFor(params: Readonly<Record<string, string>> = {}): Values {
    return Object.fromEntries(
      Object.entries(params).flatMap(([key, id]) => {
        const field = this.find(id)
        return field?.visible ? [[key, formatValue(field.text)]] : []
      }),
    )
  }
}

/** Applies what the user has entered to a new version of the field, unless the value is no longer one of its options. */
function mergeField(previous: FormField | undefined, field: FormField): FormField {
  const { config, scope } = field
  if (!previous) return field
  const valid = config.validate ? config.validate(previous.value) : previous.valid
  const keepsValue = !equals(previous.value, previous.config.value) && valid !== undefined
  return {
    ...(keepsValue ? { ...previous, valid } : field),
    visible: previous.visible === previous.config.visible ? config.visible : previous.visible,
    config,
    scope,
  }
}

/** Removes a mutation from the event of the previous option, which would otherwise be sent again. */
const withoutMutation = ({ type, analytics, action }: ComponentEvent) =>
  new ComponentEvent({ type, analytics, action: startsMutation(action) ? undefined : action })
