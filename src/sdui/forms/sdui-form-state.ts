import { gatedText } from '../../copies/gated-copies'
import { AmountFormatter } from '../../design-system/money/amount-formatter'
import { showErrorAlert } from '../../host-bridge/alerts'
import { appSession } from '../../host-bridge/session'
import { equals, textOf } from '../../records'
import { FailureCopies } from '../../screen-kit/copies'
import { MathEvaluationAction, MathEvaluationData, type MathExpression, sumsOf } from '../actions/math-evaluation'
import { MultipleActionsAction } from '../actions/multiple-actions'
import { orders, ordersForm } from '../actions/orders'
import { VisibilityAction } from '../actions/visibility'
import { ComponentEvent } from '../events/component-event'
import type { Answered, SduiPageController, SendingAction } from '../page/sdui-page-controller'
import { followUps, type Step } from './follow-ups'
import { type Described, type FieldChange, type FormField, type FormFields, fieldOf, fieldValue } from './form-fields'
import { type FormStore, formStore, type Values } from './form-store'

/** A form, as one part of its page has it. */
export class SduiFormState {
  private readonly store: FormStore

  constructor(
    readonly sdui: SduiPageController,
    readonly id: string,
    private readonly fields: FormFields,
  ) {
    this.store = formStore.of(sdui.page)
  }

  get changes() {
    return this.fields.changes
  }

  /** The field of a component that stands in this part. */
  own(id: string): FormField | undefined {
    return this.fields.at(this.sdui.part).get(id)
  }

  private get counting() {
    return this.fields.seenFrom(this.sdui.part)
  }

  private find(id: string): FormField | undefined {
    return this.counting.fields.get(id)
  }

  private update(id: string, change: Partial<FormField>) {
    const field = this.find(id)
    if (field) this.fields.set(this.counting.owners.get(id) ?? '', id, { ...field, ...change })
  }

  /**
   * Takes a field as its component describes it now. What the user has made of it stays, under the rules of now. `before` is the form in
   * which the component stood when it was drawn last: it may have become one of several since, and so a part of its own.
   */
  register(id: string, described: Described, before?: SduiFormState) {
    const { part, page } = this.sdui
    this.store.joinWithForm(page)
    const known = this.own(id) ?? before?.own(id)
    const isNew = !this.own(id) || known?.described.attributes !== described.attributes
    if (isNew) {
      this.fields.set(part, id, renewed(known, described))
      const [event] = described.eventsOf?.(described.value) ?? []
      const starts = described.starts && !equals(this.own(id)?.value, known?.value)
      if (starts && !(known && sumsOf(event).length > 0)) this.fields.tellSoon(() => this.run(event, id))
    }
    if (isNew || !before) this.fields.tellSoon(known && this.addAllUp)
    if (!before) this.fields.bringForward(part)
  }

  /** A sum follows what it is made of, also where that has come with the page, or has changed while the sum was out of sight. */
  private readonly addAllUp = () => {
    for (const [id, { value, sum, described }] of this.fields.at(this.sdui.part))
      if (!sum && (described.starts || !equals(value, described.value))) this.addUp(id)
  }

  /** The form isn't valid without this field until the returned function is called: when its component goes. */
  ask(id: string) {
    return this.fields.ask(this.sdui.part, id)
  }

  get isValid() {
    return this.counting.isValid
  }

  /** What the form sends: the values of the fields that are seen and valid. */
  get values(): Values {
    const sent = Array.from(this.counting.fields).filter(
      ([, { visible, valid, value, sum }]) =>
        visible && valid && sum !== 'due' && value !== undefined && value !== null,
    )
    return Object.fromEntries(sent.map(([id, { value }]) => [id, value]))
  }

  /** With what other pages have left for this form. What the user fills in here counts alone. */
  get valuesWithStore(): Values {
    const left = Object.entries(this.store.valuesOf(this.id)).filter(([id]) => !this.find(id)?.described.judge)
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
    const field = this.own(id)
    if (!field) return undefined
    this.fields.set(this.sdui.part, id, { ...field, value, text, valid: valid ?? field.valid, sum: undefined })
    this.fields.bringForward(this.sdui.part)
    this.fields.tell()
    if ([event, leaveEvent].some(event => event?.action instanceof VisibilityAction)) this.toggleVisibility(toggled)
    if (leaveEvent && leaveEvent !== event) this.run(withoutOrder(leaveEvent), id)
    const running = this.run(event, id)
    for (const source of this.counting.fields.keys()) if (source !== id) this.addUp(source, id)
    return running
  }

  /** Works out anew what the sums of a field fill in: all, or only where a value counts that has changed. What was typed stays. */
  private addUp(source: string, changed?: string) {
    const { value, described } = this.find(source) ?? {}
    const follows = ({ target, input }: MathExpression) => {
      const field = this.find(target)
      const isTyped = field && !field.sum && !equals(field.value, field.described.value)
      return !isTyped && (changed === undefined || input.includes(`{${changed}}`) || input.includes(`{${changed}.`))
    }
    const expressions = described?.eventsOf?.(value).flatMap(sumsOf).filter(follows) ?? []
    const action = new MathEvaluationAction({ data: new MathEvaluationData({ expressions }) })
    if (expressions.length > 0) this.run(new ComponentEvent({ type: 'onchanged', action }), source)
  }

  /** What is hidden goes back to its first value. */
  toggleVisibility(ids: readonly string[]) {
    for (const id of ids) {
      const field = this.find(id)
      this.update(id, { ...(field?.visible && field.first), visible: !field?.visible })
    }
    this.fields.tell()
  }

  /** Fills in the result of a sum. */
  compute(id: string, amount: number) {
    const field = this.find(id)
    if (!field) return
    const { event, ...result } = field.described.take?.(amount) ?? {
      value: AmountFormatter(amount, appSession.country.currency),
    }
    const first = { text: '', valid: field.valid, ...result }
    this.update(id, { ...first, first, sum: 'done' })
    this.fields.tell()
  }

  /** Until what they need is there, sums are out of date, and nothing is sent with them. The user reads once that it doesn't come. */
  async waitFor<T>(missing: Promise<T>, sums: Iterable<string>): Promise<T> {
    const isKnown = Array.from(this.counting.fields.values()).some(({ sum }) => sum === 'due')
    for (const id of sums) this.update(id, { sum: 'due' })
    this.fields.tell()
    try {
      return await missing
    } catch (error) {
      if (!isKnown) showErrorAlert(gatedText(FailureCopies, 'errorSubtitle'))
      throw error
    }
  }

  /** Whether a button may go on with the form as it is. None orders anything while that isn't valid; a main button does nothing then. */
  accepts(event: ComponentEvent | undefined, isMain = false) {
    return this.isValid || !(isMain || orders(event?.action))
  }

  /** A press on a button of the form, which counts again when it has ended. */
  submit(event: ComponentEvent | undefined, place: string) {
    return this.accepts(event) ? this.sdui.once(place, () => this.proceed(event)) : undefined
  }

  /** Goes on with what was filled in, or with a choice. Without anything to do, the form's values are kept for the next pages. */
  proceed(event: ComponentEvent | undefined, choice?: string) {
    if (event?.action || event?.analytics) return this.run(event, choice)
    this.saveToStore()
    return undefined
  }

  /** Runs an event within the form, whose values go along, and what follows from it. `changed` is the field that it belongs to. */
  run(event: ComponentEvent | undefined, changed?: string): Promise<unknown> | undefined {
    if (!event) return undefined
    const eventOf = (field: string) => this.find(field)?.described.take?.(0).event
    const [first, ...others] = followUps(event, changed, eventOf)
    const runOthers = () => {
      for (const step of others) this.runStep(step)
    }
    return first && this.runStep(first, runOthers, changed)
  }

  private runStep({ event: { action, analytics }, targets }: Step, then = () => {}, changed?: string) {
    this.sdui.report(analytics, this.textsFor(analytics?.params))
    if (action && 'runInForm' in action) return this.sdui.attempt(() => action.runInForm(this, targets, then))
    if (action && 'send' in action)
      return changed !== undefined && orders(action) ? this.sendChoice(action, changed) : this.send(action)
    return this.sdui.run(action, this.values)
  }

  /** Sends an action, with the form's values where it takes any. */
  private async send(action: SendingAction, choiceEnded?: (answer: Answered) => void) {
    if (action instanceof MultipleActionsAction && action.leadsOn) this.saveToStore()
    const empty = this.store.emptyLater(this.id, this.sdui.page)
    const answer = await this.sdui.send(action, this.valuesWithStore)
    choiceEnded?.(answer)
    // What was collected for an order stays until it is done, so that it can be sent again, and until the next page has been told of it.
    const isDone = !answer.end && !choiceEnded && ordersForm(action)
    if (isDone) this.sdui.page.onClose(empty)
    await answer.next
    if (isDone) empty()
  }

  /**
   * A choice that is an order by itself, whatever else the form lacks. Once nothing of it runs any more, its field shows what holds. What
   * is typed stays, and isn't sent before it is valid.
   */
  private sendChoice(action: SendingAction, id: string) {
    const chosen = this.own(id)
    if (chosen?.described.isTyped && !chosen.valid) return undefined
    this.choices.set(id, [...(this.choices.get(id) ?? []), chosen])
    const settle = ({ end }: Pick<Answered, 'end'>) => {
      const [field, running = []] = [this.own(id), this.choices.get(id)]
      if (!chosen || !field || field.described.isTyped || !running.includes(chosen)) return
      // What was chosen before something that is done decides nothing any more.
      const left =
        end === 'refused' ? running.filter(other => other !== chosen) : running.slice(running.indexOf(chosen) + 1)
      this.choices.set(id, left)
      const described = end === 'refused' ? field.described : { ...field.described, ...fieldValue(chosen) }
      this.fields.set(this.sdui.part, id, { ...field, described, ...(left.length === 0 && fieldValue(described)) })
      this.fields.tell()
    }
    return this.send(action, settle)
  }
  /** Those that are still being ordered. */
  private readonly choices = new Map<string, readonly (FormField | undefined)[]>()

  saveToStore() {
    const inputs = Array.from(this.counting.fields).flatMap(([id, { described }]) => (described.judge ? id : []))
    this.store.save(this.sdui.page, this.id, this.values, inputs)
  }

  /** Pages that are opened from here are told of each field that they know what it says now. */
  renewStore() {
    const kept = Object.keys(this.store.valuesOf(this.id)).filter(id => this.find(id)?.described.judge)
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

/** A field whose component is described anew. A value that is offered no more gives way. */
function renewed(known: FormField | undefined, described: Described): FormField {
  const now = fieldOf(described)
  if (!known) return now
  const { judge } = described
  const valid = judge ? judge(known.value) : known.valid
  const isKept = !equals(known.value, known.described.value) && valid !== undefined
  return {
    ...now,
    ...(isKept && { ...fieldValue(known), valid, first: known.first, sum: known.sum }),
    ...(known.visible !== known.described.visible && { visible: known.visible }),
  }
}

/** An option that is left isn't ordered once more. */
const withoutOrder = ({ type, analytics, action }: ComponentEvent) =>
  new ComponentEvent({ type, analytics, action: orders(action) ? undefined : action })
