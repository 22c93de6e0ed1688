import { onDemand } from '../../design-system/loader/on-demand'
import { logError } from '../../host-bridge/logger'
import { list, nested, record, text } from '../../records'
import type { ComponentEvent } from '../events/component-event'
import type { SduiFormState } from '../forms/sdui-form-state'

/** `target` is the field that gets the result of `input`, in which `{field}` stands for another field's value. */
export class MathExpression extends record('MathExpression', { target: text, input: text }) {}

export class MathEvaluationData extends record('MathEvaluationData', { expressions: list(nested(MathExpression)) }) {}

export class MathEvaluationAction extends record('MathEvaluationAction', { data: nested(MathEvaluationData) }) {
  async runInForm(form: SduiFormState, targets: ReadonlySet<string>, then: () => void) {
    const { evaluate } = sums.code ?? (await form.waitFor(sums.load(), targets))
    for (const { target, input } of this.data.expressions) {
      if (!targets.has(target)) continue
      try {
        form.compute(
          target,
          evaluate(input, path => form.lookup(path)),
        )
      } catch (error) {
        logError('Math evaluation', error)
      }
    }
    then()
  }
}

/** What an event works out. */
export const sumsOf = (event: ComponentEvent | undefined): readonly MathExpression[] =>
  event?.action instanceof MathEvaluationAction ? event.action.data.expressions : []

/** From the second sum on, the result follows a key at once. */
const sums = onDemand(() => import('../forms/evaluate'))
