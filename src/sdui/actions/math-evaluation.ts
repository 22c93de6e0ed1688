import { array, nested, record, string } from '../../records'
import { actionRecord, logUnimplemented } from '../engine/action'
import type { ActionContext } from '../engine/action-context'

/** A formula such as "{amount} * 2". `target` is the id of the field that shows the result. */
export class MathExpression extends record('MathExpression', { target: string, input: string }) {}

export class MathEvaluationData extends record('MathEvaluationData', { expressions: array(nested(MathExpression)) }) {}

export class MathEvaluationAction extends actionRecord('MathEvaluationAction', { data: nested(MathEvaluationData) }) {
  override get formulas() {
    return this.data.expressions
  }

  override run({ form, changedId }: ActionContext) {
    if (!form) return logUnimplemented(this)
    // After a change of a field, the form has already calculated the `formulas` of its event.
    return changedId === undefined ? form.computed.recompute([], this.formulas) : undefined
  }
}
