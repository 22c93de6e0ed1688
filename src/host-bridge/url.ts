import type { NumericId } from '../records'

/**
 * Template tag for backend paths. Values are percent-encoded, so that user input can't change where a request goes. Arrays are
 * joined by commas.
 *
 *     url`banking-accounts/account-pocket/device/${country}/pocket?code=${account}&types=${['SAVINGS', 'OTHER']}`
 */
export function url(texts: TemplateStringsArray, ...values: readonly UrlValue[]): string {
  const built = texts.reduce((built, text, index) => built + encode(values[index - 1]) + text)
  if (hasPathTraversal(built)) throw new Error('A path must not lead upwards')
  return built
}

type UrlValue = string | NumericId | boolean | readonly (string | NumericId)[] | RawPath | undefined

/** Marks a path from the host or the backend, so that `url` doesn't encode its slashes and its query. */
export const rawPath = (text: string) => new RawPath(text)

/**
 * Builds a query string without the undefined values.
 *
 *     url`payment-statements${query({ code, year })}`
 */
export function query(values: Readonly<Record<string, UrlValue>>): RawPath {
  const given = Object.entries(values).filter(([, value]) => value !== undefined)
  return rawPath(given.map(([key, value], index) => `${index === 0 ? '?' : '&'}${key}=${encode(value)}`).join(''))
}

class RawPath {
  constructor(readonly text: string) {}
}

function encode(value: UrlValue): string {
  if (value instanceof RawPath) return value.text
  return Array.isArray(value) ? value.map(encode).join() : encodeURIComponent(String(value ?? null))
}

/**
 * Some servers resolve ".." even if it is percent-encoded several times, stands between backslashes or before a semicolon, or contains
 * invisible characters. A segment may contain all of these if it still resolves to a path below its parent.
 */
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
  return true // no legitimate value is encoded that often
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
