import { array, nested, record, string } from '../../records'
import { actionRecord } from '../engine/action'
import type { ActionContext } from '../engine/action-context'

/** A formula such as "{amount} * 2". `target` is the id of the field that shows the result. */
export class MathExpression extends record('MathExpression', { target: string, input: string }) {}

export class MathEvaluationData extends record('MathEvaluationData', { expressions: array(nested(MathExpression)) }) {}

export class MathEvaluationAction extends actionRecord('MathEvaluationAction', { data: nested(MathEvaluationData) }) {
  override get formulas() {
    return this.data.expressions
  }

  override run(context: ActionContext) {
    const { form, changedId, isInList } = context
    if (!form) return super.run(context)
    const isCalculated = changedId !== undefined && !isInList // the form uses the `formulas` of the changed field
    return isCalculated ? undefined : form.computed.recompute([], this.formulas)
  }
}
