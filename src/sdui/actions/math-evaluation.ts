import { AmountFormatter } from '../../design-system/money/amount-formatter'
import { logError } from '../../host-bridge/logger'
import { appSession } from '../../host-bridge/session'
import { list, nested, record, text } from '../../records'
import type { SduiFormState } from '../forms/sdui-form-state'

/** `target` is the field that gets the result of `input`, in which `{field}` stands for another field's value. */
export class MathExpression extends record('MathExpression', { target: text, input: text }) {}

export class MathEvaluationData extends record('MathEvaluationData', { expressions: list(nested(MathExpression)) }) {}

export class MathEvaluationAction extends record('MathEvaluationAction', { data: nested(MathEvaluationData) }) {
  async runInForm(form: SduiFormState) {
    const { evaluate } = await import('../forms/evaluate')
    for (const { target, input } of this.data.expressions) {
      try {
        const result = evaluate(input, path => form.lookup(path))
        form.compute(target, AmountFormatter(result, appSession.country.currency))
      } catch (error) {
        logError('Math evaluation', error)
      }
    }
  }
}
