import { equals } from '../../records'
import type { Action } from './action'
import { type ActionOrigin, runAction } from './action-context'
import { ComponentEvent, findEvent } from './component-event'
import { ComputedFields, getCurrentFormulas } from './computed-fields'
import {
  type Choice,
  createField,
  type FieldChange,
  type FieldConfig,
  type FormField,
  type FormFields,
  getCurrentEvents,
  isValidValue,
  type Visibility,
} from './form-fields'
import { type FormStore, formStore, omitBy, type Values } from './form-store'
import type { SduiPageController } from './sdui-page-controller'
import { Submission } from './submission'
import { toParameter } from './to-parameter'

/** The state of a form for the components of one scope, such as a card or a modal. */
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
    return this.fields.getScopeView(this.sdui.scope)
  }

  /** The fields of this scope, and those of other scopes whose id doesn't exist here. */
  get fieldsById() {
    return this.scopeView.fields
  }

  find(id: string): FormField | undefined {
    return this.fieldsById.get(id)
  }

  /** Finds a field that an action of the page refers to. */
  findOrLog(id: string): FormField | undefined {
    const field = this.find(id)
    if (!field) this.sdui.logMistake(`The form "${this.id}" has no field "${id}"`)
    return field
  }

  notify() {
    this.fields.notify()
  }

  update(id: string, change: Partial<FormField>) {
    const field = this.find(id)
    if (field) this.fields.set(id, { ...field, ...change })
  }

  /** Adds or updates a field. `previousForm` contains the entered value if a refetch has moved the component to another scope. */
  register(id: string, config: FieldConfig, previousForm?: SduiFormState) {
    const own = this.ownField(id)
    const previous = own ?? previousForm?.ownField(id)
    if (own?.config.attributes === config.attributes) return
    const field = mergeField(previous, createField(config, this.sdui.scope))
    this.fields.set(id, field)
    this.fields.scheduleNotify(this.computed.recomputeAll)
    const runsEvent = config.runsOnMount && !equals(field.value, previous?.value)
    if (runsEvent) this.fields.scheduleNotify(() => this.runChangeEvent(id, getCurrentEvents(this.ownField(id))[0]))
  }

  require(id: string) {
    return this.fields.require(this.sdui.scope, id)
  }

  get isValid() {
    return this.scopeView.isValid
  }

  /** The values of all visible and valid fields. */
  get values(): Values {
    const fields = Array.from(this.fieldsById).filter(
      ([, { visible, valid, value }]) => visible && valid && value !== undefined && value !== null,
    )
    return Object.fromEntries(fields.map(([id, { value }]) => [id, value]))
  }

  /** The values that this page and earlier ones have stored, updated with the current values of visible inputs. */
  get storedValues(): Values {
    const stored = this.store.getValues(this.id)
    return { ...omitBy(stored, this.isVisibleInput), ...omitBy(this.values, id => !(id in stored)) }
  }

  /** The values of all fields, including those of earlier pages. */
  get allValues(): Values {
    return { ...this.values, ...this.storedValues }
  }

  private readonly isVisibleInput = (id: string) => Boolean(this.find(id)?.visible && this.find(id)?.config.validate)

  /** Returns the value of a field, such as "amount", or a property of that value, such as "address.city". */
  lookup(path: string): { readonly value: unknown; readonly invalid: boolean } {
    const [id = '', key] = path.split('.')
    const field = this.find(id)
    if (!field) return { value: undefined, invalid: true }
    return { value: key === undefined ? field.value : Object(field.value)[key], invalid: !field.valid }
  }

  /** Sets a value that the user has entered or selected, and runs its events. */
  change(id: string, { value, text = '', toggledIds, previousEvent, listEvents, ...change }: FieldChange) {
    const field = this.ownField(id)
    if (!field) return undefined
    const event = change.event ?? (listEvents ? undefined : field.config.getEvents?.(value)[0])
    const previous = field.config.textInput ? undefined : (field.choice ?? field)
    const isVisible = (id: string) => this.find(id)?.visible ?? false
    const previousVisibility = toggledIds && Object.fromEntries(toggledIds.map(id => [id, isVisible(id)]))
    const visibility = Object.fromEntries((toggledIds ?? []).map(id => [id, !isVisible(id)]))
    this.setChoice(id, { value, text, valid: isValidValue(field, value), previousVisibility, previous }, visibility)
    if (previousEvent && previousEvent !== event) this.runChangeEvent(id, withoutMutation(previousEvent))
    this.runChangeEvent(id, event)
    if (!listEvents) return
    const listEvent = findEvent(listEvents)
    if (hasEffect(listEvent)) this.runChangeEvent(id, listEvent)
    else this.store.update(this.id, this.addValues)
  }

  private setChoice(id: string, choice: Choice, visibility: Visibility = {}) {
    const field = this.ownField(id)
    if (!field) return
    const { value, text, valid } = choice
    this.fields.setByUser(id, { ...field, value, text, valid, choice, isComputed: false })
    this.setVisibility(visibility, id)
  }

  /**
   * Shows or hides fields, and recalculates the totals that depend on them. Hiding a field resets it to its initial value. `changedId` is the
   * field that the user has changed, if any.
   */
  setVisibility(visibility: Visibility, changedId?: string) {
    const changedIds = changedId === undefined ? [] : [changedId]
    for (const [id, visible] of Object.entries(visibility)) {
      const field = this.findOrLog(id)
      if (!field || field.visible === visible) continue
      if (!visible) this.store.resetFields(this.id, [id], { [id]: field.value })
      this.update(id, { ...(!visible && field.initial), visible })
      changedIds.push(id)
    }
    this.fields.notify()
    this.computed.recompute(changedIds, changedId === undefined ? [] : getCurrentFormulas(this.ownField(changedId)))
  }

  /** An invalid form blocks mutations, but not other events, such as opening a help page. */
  canRun(event: ComponentEvent | undefined) {
    return this.isValid || !event?.action?.changesData
  }

  /** Runs the event of a button with the form values. Without an event, saves the values for all open pages. */
  submit(event: ComponentEvent | undefined, origin?: ActionOrigin): Promise<unknown> | undefined {
    if (!hasEffect(event)) {
      this.store.updateAllPages(this.id, this.addValues)
      return undefined
    }
    this.trackEvent(event)
    const storedValues = this.store.getValues(this.id)
    let isSubmitted = false
    const removeSentValues = () => {
      if (isSubmitted) this.store.removeSent(this.id, storedValues)
    }
    const submission = new Submission(outcome => {
      isSubmitted = outcome === 'submitted'
      this.sdui.page.onClose(removeSentValues) // if the next action closes this page, it never finishes
    })
    // Remove the values only after the next action, because it may open a page that needs them.
    return this.runAction(event?.action, { ...origin, submission })?.then(removeSentValues)
  }

  private readonly addValues = (stored: Values): Values => ({ ...omitBy(stored, this.isVisibleInput), ...this.values })

  /** Runs the event of a field after its value has changed. */
  runChangeEvent(changedId: string, event: ComponentEvent | undefined) {
    if (!event) return
    this.trackEvent(event)
    const field = this.ownField(changedId)
    const isStillTyping = field?.config.textInput && !field.valid
    const changesData = event.action?.changesData
    if (isStillTyping && changesData) return
    const submission = new Submission(outcome => {
      if (outcome === 'rejected' && changesData) this.revertChoice(changedId, field?.choice)
    })
    this.runAction(event.action, { componentId: changedId, changedId, submission })
  }

  private runAction(action: Action | undefined, origin: ActionOrigin) {
    return runAction(this.sdui, action, { ...origin, form: this, values: this.allValues })
  }

  private trackEvent(event: ComponentEvent | undefined) {
    this.sdui.trackEvent(event?.analytics, this.getAnalyticsParams(event?.analytics?.params))
  }

  /** Resets a field to the latest value that the backend hasn't rejected. */
  private revertChoice(id: string, rejected: Choice | undefined) {
    if (rejected) rejected.isRejected = true
    let choice = this.ownField(id)?.choice
    if (!choice?.isRejected) return
    let visibility: Visibility = {}
    for (; choice.isRejected && choice.previous; choice = choice.previous)
      visibility = { ...visibility, ...choice.previousVisibility }
    this.setChoice(id, choice, visibility)
  }

  /** Replaces field ids in analytics parameters with the texts of the fields. Omits hidden fields. */
  private getAnalyticsParams(params: Readonly<Record<string, string>> = {}): Values {
    return Object.fromEntries(
      Object.entries(params).flatMap(([key, id]) => {
        const field = this.find(id)
        return field?.visible ? [[key, toParameter(field.text)]] : []
      }),
    )
  }
}

/** After a refetch, keeps the value that the user has entered if it is still valid. */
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

const hasEffect = (event: ComponentEvent | undefined) => Boolean(event?.action || event?.analytics)

/** Deselecting an option runs its event again, but must not repeat a payment. */
const withoutMutation = ({ type, analytics, action }: ComponentEvent) =>
  new ComponentEvent({ type, analytics, action: action?.changesData ? undefined : action })
