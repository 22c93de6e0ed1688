import type { Kind } from './field'
import { AnyRecord, memberOf, nameOf, planOf } from './record'

/** The text that logs and errors show: `Pocket(id: 7, goal: null)`, lists as `[a, b]`, maps as `{key: value}`. */
export function textOf(value: unknown, kind?: Kind<unknown>): string {
  if (value === undefined || value === null) return 'null'
  if (kind?.print) return kind.print(value)
  if (Array.isArray(value)) return `[${value.map(item => textOf(item)).join(', ')}]`
  if (value instanceof AnyRecord) {
    const members = planOf(value)
      .filter(({ field }) => field.options.comparison !== 'none')
      .map(({ member, field }) => `${field.options.label ?? member}: ${textOf(memberOf(value, member), field.kind)}`)
    return `${nameOf(value)}(${members.join(', ')})`
  }
  if (typeof value === 'object' && Object.getPrototypeOf(value) === Object.prototype)
    return `{${Object.entries(value)
      .map(([key, item]) => `${key}: ${textOf(item)}`)
      .join(', ')}}`
  return String(value)
}
