import { list, nested, record, text } from '../../records'

/** `target` is the field that gets the result of `input`, in which `{field}` stands for another field's value. */
export class MathExpression extends record('MathExpression', { target: text, input: text }) {}

export class MathEvaluationData extends record('MathEvaluationData', { expressions: list(nested(MathExpression)) }) {}

export class MathEvaluationAction extends record('MathEvaluationAction', { data: nested(MathEvaluationData) }) {}
