import { lazyModule } from '../../code-loading/lazy-module'
import { AmountFormatter } from '../../design-system/money/amount-formatter'
import { logError } from '../../host-bridge/logger'
import { appSession } from '../../host-bridge/session'
import { equals } from '../../records'
import type { FieldFormula } from './action'
import type { ComponentEvent } from './component-event'
import { type FormField, getCurrentEvents, isEdited, isValidValue } from './form-fields'
import type { SduiFormState } from './sdui-form-state'

/** Loaded on demand, because only some pages contain formulas. */
export const formulaEvaluator = lazyModule(() => import('./evaluate-formula'))

/** Recalculates form fields that have a formula, such as a total, when other fields change. */
export class ComputedFields {
  constructor(private readonly form: SduiFormState) {}

  /** Call this after adding fields, because they may have formulas. */
  readonly recomputeAll = () => {
    const isSource = (field: FormField) => (field.config.runsOnMount && !field.isComputed) || isEdited(field)
    this.recompute(Array.from(this.form.ownFields).flatMap(([id, field]) => (isSource(field) ? id : [])))
  }

  /** Recalculates the fields that depend on the `changed` ones, and runs the `triggered` formulas. */
  recompute(changed: readonly string[], triggered: readonly FieldFormula[] = []): Promise<unknown> | undefined {
    const formulas = this.findFormulas(changed, triggered)
    if (!Array.from(formulas.values()).some(Boolean)) return undefined
    const { code } = formulaEvaluator
    if (!code)
      return this.form.sdui.runAndLogErrors(() =>
        formulaEvaluator.load().then(() => this.recompute(changed, triggered)),
      )

    const events = this.evaluate(formulas, code.evaluateFormula)
    this.form.notify()
    for (const [id, event] of events) this.form.runChangeEvent(id, event)
    return undefined
  }

  /** Returns the formula of each affected field by id. Fields without a formula keep their value. */
  private findFormulas(changed: readonly string[], triggered: readonly FieldFormula[]) {
    // Don't overwrite the first field, because the user has usually edited it.
    const formulas = new Map<string, string | undefined>(changed.slice(0, 1).map(id => [id, undefined]))
    const queue = [...changed]
    const add = (expressions: readonly FieldFormula[]) => {
      for (const { target, input } of expressions) {
        if (formulas.has(target)) continue // prevents endless loops
        formulas.set(target, input)
        queue.push(target)
      }
    }
    add(triggered)
    for (const id of queue) {
      if (!formulas.has(id)) formulas.set(id, undefined)
      add(this.formulasAffectedBy(id))
    }
    return formulas
  }

  /** Returns the formulas to run after a change of the field, except those whose result the user has overwritten. */
  private formulasAffectedBy(id: string): readonly FieldFormula[] {
    return Array.from(this.form.fieldsById).flatMap(([source, field]) =>
      getCurrentFormulas(field).filter(
        ({ target, input }) => (source === id || getFieldIds(input).includes(id)) && !isEdited(this.form.find(target)),
      ),
    )
  }

  /** Calculates the fields in the order of their dependencies. Returns the events to run for the new values. */
  private evaluate(formulas: Map<string, string | undefined>, evaluateFormula: EvaluateFormula) {
    const events = new Map<string, ComponentEvent | undefined>()
    const compute = (id: string) => {
      const formula = formulas.get(id)
      if (formula === undefined) return
      formulas.delete(id)
      for (const dependency of getFieldIds(formula)) compute(dependency)
      try {
        const amount = evaluateFormula(formula, path => this.form.lookup(path))
        events.set(id, this.setResult(id, amount))
      } catch (error) {
        logError('Math evaluation', error)
      }
    }
    for (const id of [...formulas.keys()]) compute(id)
    return events
  }

  /** Writes the result of a formula to its field. Returns the field's event if the value has changed. */
  private setResult(id: string, amount: number): ComponentEvent | undefined {
    const field = this.form.findOrLog(id)
    if (!field) return undefined
    const change = field.config.fromAmount?.(amount)
    const value = change ? change.value : AmountFormatter(amount, appSession.country.currency)
    const initial = { value, text: '', valid: change ? isValidValue(field, value) : field.valid }
    this.form.update(id, { ...initial, initial, isComputed: true })
    return equals(value, field.value) ? undefined : change?.event
  }
}

type EvaluateFormula = typeof import('./evaluate-formula')['evaluateFormula']

/** Returns the formulas to run for the current value of a field. */
export const getCurrentFormulas = (field: FormField | undefined) =>
  getCurrentEvents(field).flatMap(event => event?.action?.formulas ?? [])

/** Returns the ids of the fields in a formula: "amount" and "address" for "{amount} + {address.fee}". */
const getFieldIds = (formula: string) => Array.from(formula.matchAll(/\{([^{}.]+)/g), ([, id = '']) => id)
