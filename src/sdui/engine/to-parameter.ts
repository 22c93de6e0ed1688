/**
 * Converts a JSON value to the text that represents it in URLs, analytics events and filters: `null`, `[a, b]`, `{key: value}`. The backend
 * relies on this format.
 */
export function toParameter(value: unknown): string {
  if (value === undefined || value === null) return 'null'
  if (Array.isArray(value)) return `[${value.map(toParameter).join(', ')}]`
  if (typeof value === 'object') {
    const entries = Object.entries(value).map(([key, item]) => `${key}: ${toParameter(item)}`)
    return `{${entries.join(', ')}}`
  }
  return String(value)
}
