import { logError } from '../../host-bridge/logger'
import { list, nested, record, text } from '../../records'
import type { SduiFormState } from '../forms/sdui-form-state'

/** `target` is the field that gets the result of `input`, in which `{field}` stands for another field's value. */
export class MathExpression extends record('MathExpression', { target: text, input: text }) {}

export class MathEvaluationData extends record('MathEvaluationData', { expressions: list(nested(MathExpression)) }) {}

export class MathEvaluationAction extends record('MathEvaluationAction', { data: nested(MathEvaluationData) }) {
  /** Fields that have led to the sum aren't overwritten by it. */
  async runInForm(form: SduiFormState, changed: readonly string[]) {
    sums ??= await import('../forms/evaluate')
    const { evaluate } = sums
    for (const { target, input } of this.data.expressions) {
      try {
        form.compute(
          target,
          evaluate(input, path => form.lookup(path)),
          changed,
        )
      } catch (error) {
        logError('Math evaluation', error)
      }
    }
  }
}

/** Loaded with the first sum. From then on a sum follows a key at once: even a loaded module can only be waited for. */
let sums: typeof import('../forms/evaluate') | undefined
