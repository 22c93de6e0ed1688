import { list, nested, record, text } from '../../records'
import type { ComponentEvent } from '../events/component-event'
import type { SduiFormState } from '../forms/sdui-form-state'

/** `target` is the field that gets the result of `input`, in which `{field}` stands for another field's value. */
export class MathExpression extends record('MathExpression', { target: text, input: text }) {}

export class MathEvaluationData extends record('MathEvaluationData', { expressions: list(nested(MathExpression)) }) {}

export class MathEvaluationAction extends record('MathEvaluationAction', { data: nested(MathEvaluationData) }) {
  runInForm(form: SduiFormState) {
    return form.addUp([], this.data.expressions)
  }
}

/** What an event works out. */
export const sumsOf = (event: ComponentEvent | undefined): readonly MathExpression[] =>
  event?.action instanceof MathEvaluationAction ? event.action.data.expressions : []
