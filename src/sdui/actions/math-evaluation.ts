import { array, nested, record, string } from '../../records'
import type { ComponentEvent } from '../engine/component-event'
import type { SduiFormState } from '../engine/sdui-form-state'

/** A formula such as "{amount} * 2". `target` is the id of the field that shows the result. */
export class MathExpression extends record('MathExpression', { target: string, input: string }) {}

export class MathEvaluationData extends record('MathEvaluationData', { expressions: array(nested(MathExpression)) }) {}

export class MathEvaluationAction extends record('MathEvaluationAction', { data: nested(MathEvaluationData) }) {
  runInForm(form: SduiFormState) {
    return form.computed.recompute([], this.data.expressions)
  }
}

export const getExpressions = (event: ComponentEvent | undefined): readonly MathExpression[] =>
  event?.action instanceof MathEvaluationAction ? event.action.data.expressions : []
