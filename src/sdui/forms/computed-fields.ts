import { lazyModule } from '../../code-loading/lazy-module'
import { AmountFormatter } from '../../design-system/money/amount-formatter'
import { logError } from '../../host-bridge/logger'
import { appSession } from '../../host-bridge/session'
import { equals } from '../../records'
import { expressionsOf, type MathExpression } from '../actions/math-evaluation'
import type { ComponentEvent } from '../events/component-event'
import { eventsOf, type FormField, isEdited } from './form-fields'
import type { SduiFormState } from './sdui-form-state'

/** Loaded together with the input widgets, because few forms without inputs have formulas. */
export const formulaEvaluator = lazyModule(() => import('./evaluate-formula'))

/** Computes the fields of a form that have a formula, such as a total, whenever a field in the formula changes. */
export class ComputedFields {
  constructor(private readonly form: SduiFormState) {}

  /**
   * Runs all formulas that depend on a value of the user or the backend. Needed after fields were added, because a formula may be added
   * later than the fields in it. It is a property, not a method, so that `scheduleNotify` gets the same function object and runs it only
   * once.
   */
  readonly recomputeAll = () => {
    const isSource = (field: FormField) => (field.config.runsOnMount && !field.isComputed) || isEdited(field)
    this.recompute(Array.from(this.form.ownFields).flatMap(([id, field]) => (isSource(field) ? id : [])))
  }

  /**
   * Runs the `triggered` formulas, and all formulas that depend directly or indirectly on a changed field. Each field is computed once,
   * after the fields in its formula, so formulas that refer to each other don't loop.
   */
  recompute(changed: readonly string[], triggered: readonly MathExpression[] = []): Promise<unknown> | undefined {
    const formulas = this.findFormulas(changed, triggered)
    if (!Array.from(formulas.values()).some(Boolean)) return undefined
    const { code } = formulaEvaluator
    if (!code)
      return this.form.sdui.runAndLogErrors(() =>
        formulaEvaluator.load().then(() => this.recompute(changed, triggered)),
      )

    const events = this.evaluate(formulas, code.evaluateFormula)
    this.form.notify()
    for (const [id, event] of events) this.form.run(event, id)
    return undefined
  }

  /** Returns the formulas to run by the id of the field for their result. A field with `undefined` instead of a formula keeps its value. */
  private findFormulas(changed: readonly string[], triggered: readonly MathExpression[]) {
    const formulas = new Map<string, string | undefined>(changed.slice(0, 1).map(id => [id, undefined]))
    const queue = [...changed]
    const add = (expressions: readonly MathExpression[]) => {
      for (const { target, input } of expressions) {
        if (formulas.has(target)) continue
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

  /** Returns the formulas in the field's events and those that contain its id. Skips results that the user has overwritten. */
  private formulasAffectedBy(id: string): readonly MathExpression[] {
    return Array.from(this.form.fieldsById).flatMap(([source, field]) =>
      formulasOf(field).filter(
        ({ target, input }) => (source === id || fieldIdsIn(input).includes(id)) && !isEdited(this.form.find(target)),
      ),
    )
  }

  /** Fills in the target fields and returns the events that their new values trigger. */
  private evaluate(formulas: Map<string, string | undefined>, evaluateFormula: EvaluateFormula) {
    const events = new Map<string, ComponentEvent | undefined>()
    const compute = (id: string) => {
      const formula = formulas.get(id)
      if (formula === undefined) return
      formulas.delete(id)
      for (const dependency of fieldIdsIn(formula)) compute(dependency)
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

  /** Sets the result of a formula. Returns the event to run if the value of the field has changed. */
  private setResult(id: string, amount: number): ComponentEvent | undefined {
    const field = this.form.find(id)
    if (!field) return undefined
    const { event, ...result } = field.config.fromAmount?.(amount) ?? {
      value: AmountFormatter(amount, appSession.country.currency),
    }
    const initial = { text: '', valid: field.valid, ...result }
    this.form.update(id, { ...initial, initial, isComputed: true })
    return equals(result.value, field.value) ? undefined : event
  }
}

type EvaluateFormula = typeof import('./evaluate-formula')['evaluateFormula']

/** The formulas that run when the field changes. */
export const formulasOf = (field: FormField | undefined) => eventsOf(field).flatMap(expressionsOf)

/** The ids of the fields in a formula such as "{amount} + {address.fee}". */
const fieldIdsIn = (formula: string) => Array.from(formula.matchAll(/\{([^{}.]+)/g), ([, id = '']) => id)
