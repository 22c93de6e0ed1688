import type { Codec } from './field'
import { fieldsOf, getFieldValue, getRecordName, RecordBase } from './record-base'

/** Formats a value for logs and errors: `Pocket(id: 7, goal: null)`, `[a, b]`, `{key: value}`. */
export function formatValue(value: unknown, codec?: Codec<unknown>): string {
  if (value === undefined || value === null) return 'null'
  if (codec?.format) return codec.format(value)
  if (Array.isArray(value)) return `[${value.map(item => formatValue(item)).join(', ')}]`
  if (value instanceof RecordBase) {
    const fields = fieldsOf(value)
      .filter(({ field }) => field.options.comparison !== 'none')
      .map(
        ({ name, field }) => `${field.options.label ?? name}: ${formatValue(getFieldValue(value, name), field.codec)}`,
      )
    return `${getRecordName(value)}(${fields.join(', ')})`
  }
  if (typeof value === 'object' && Object.getPrototypeOf(value) === Object.prototype)
    return `{${Object.entries(value)
      .map(([key, item]) => `${key}: ${formatValue(item)}`)
      .join(', ')}}`
  return String(value)
}
