import type { NumericId } from '../records'

/**
 * Template tag that percent-encodes the values in a request path. Arrays are joined with commas.
 *
 *     url`banking-accounts/account-pocket/device/${country}/pocket?code=${account}&types=${['SAVINGS', 'OTHER']}`
 */
export function url(strings: TemplateStringsArray, ...values: readonly UrlValue[]): string {
  const path = strings.reduce((start, string, index) => start + encode(values[index - 1]) + string)
  if (hasPathTraversal(path)) throw new Error('The request path contains a path traversal')
  return path
}

type UrlValue = string | NumericId | boolean | readonly (string | NumericId)[] | RawPath | undefined

/** Marks a path that `url` inserts without encoding. Only for paths from the host or the backend. */
export const rawPath = (text: string) => new RawPath(text)

/**
 * Builds a query string, and omits undefined values.
 *
 *     url`payment-statements${query({ code, year })}`
 */
export function query(values: Readonly<Record<string, UrlValue>>): RawPath {
  const defined = Object.entries(values).filter(([, value]) => value !== undefined)
  return rawPath(defined.map(([key, value], index) => `${index === 0 ? '?' : '&'}${key}=${encode(value)}`).join(''))
}

class RawPath {
  constructor(readonly text: string) {}
}

function encode(value: UrlValue): string {
  if (value instanceof RawPath) return value.text
  return Array.isArray(value) ? value.map(encode).join() : encodeURIComponent(String(value ?? null))
}

/** Detects ".." in a path, even if it is encoded in a way that only some servers understand. */
function hasPathTraversal(url: string) {
  const [path = ''] = url.split(/[?#]/)
  return path.split(/[/\\]/).some(mayTraverseUp)
}

function mayTraverseUp(segment: string) {
  let decoded = segment
  for (let round = 0; round < 4; round++) {
    if (traversesUp(decoded)) return true
    const next = decoded.replace(/%([\da-f]{2})/gi, (_, code: string) => String.fromCharCode(Number.parseInt(code, 16)))
    if (next === decoded) return false
    decoded = next
  }
  return true // no valid path is encoded that often
}

function traversesUp(segment: string) {
  const names = segment.split(/[/\\]/).map(name => name.replace(/[;?#].*|[\s\p{Cc}]/gsu, ''))
  let depth = 0
  for (const name of names) {
    if (name === '..') depth--
    else if (name !== '.' && name !== '') depth++
    if (depth < 0) return true
  }
  return depth === 0 && names.some(name => name !== '')
}
