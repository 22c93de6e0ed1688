import type { Codec } from './field'
import { AnyRecord, fieldsOf, getFieldValue, recordNameOf } from './record'

/** The text that logs and errors show: `Pocket(id: 7, goal: null)`, lists as `[a, b]`, maps as `{key: value}`. */
export function formatValue(value: unknown, kind?: Codec<unknown>): string {
  if (value === undefined || value === null) return 'null'
  if (kind?.format) return kind.format(value)
  if (Array.isArray(value)) return `[${value.map(item => formatValue(item)).join(', ')}]`
  if (value instanceof AnyRecord) {
    const members = fieldsOf(value)
      .filter(({ field }) => field.options.comparison !== 'none')
      .map(
        ({ member, field }) =>
          `${field.options.label ?? member}: ${formatValue(getFieldValue(value, member), field.codec)}`,
      )
    return `${recordNameOf(value)}(${members.join(', ')})`
  }
  if (typeof value === 'object' && Object.getPrototypeOf(value) === Object.prototype)
    return `{${Object.entries(value)
      .map(([key, item]) => `${key}: ${formatValue(item)}`)
      .join(', ')}}`
  return String(value)
}
