import type { IdNumber } from '../records'

/**
 * Builds a backend path. Every value that is put in is percent-encoded, a list item by item, so that typed text can't
 * change where a request goes:
 *
 *     url`banking-accounts/account-pocket/device/${country}/pocket?code=${account}&types=${['SAVINGS', 'OTHER']}`
 */
export function url(texts: TemplateStringsArray, ...values: readonly UrlValue[]): string {
  const built = texts.reduce((built, text, index) => built + encode(values[index - 1]) + text)
  if (leadsElsewhere(built)) throw new Error('A path must not lead upwards')
  return built
}

type UrlValue = string | IdNumber | boolean | readonly (string | IdNumber)[] | PathText | undefined

/** A text that is itself a path, given by the host or the backend: it keeps its slashes and its query. */
export const path = (text: string) => new PathText(text)

/**
 * What follows a path; a value that isn't there isn't written:
 *
 *     url`payment-statements${query({ code, year })}`
 */
export function query(values: Readonly<Record<string, UrlValue>>): PathText {
  const given = Object.entries(values).filter(([, value]) => value !== undefined)
  return path(given.map(([key, value], index) => `${index === 0 ? '?' : '&'}${key}=${encode(value)}`).join(''))
}

class PathText {
  constructor(readonly text: string) {}
}

function encode(value: UrlValue): string {
  if (value instanceof PathText) return value.text
  return Array.isArray(value) ? value.map(encode).join() : encodeURIComponent(String(value ?? null))
}

/**
 * Servers read "." and ".." as "here" and "one up". Some do so also with what is encoded, even several times, between backslashes, before
 * a semicolon, or with signs that nobody sees. A value may hold all that, as long as no server ends above the place where it stands.
 */
function leadsElsewhere(built: string) {
  const [path = ''] = built.split(/[?#]/)
  return path.split(/[/\\]/).some(mayLeadUp)
}

function mayLeadUp(segment: string) {
  let read = segment
  for (let layer = 0; layer < 4; layer++) {
    if (leadsUp(read)) return true
    const decoded = read.replace(/%([\da-f]{2})/gi, (_, code: string) => String.fromCharCode(Number.parseInt(code, 16)))
    if (decoded === read) return false
    read = decoded
  }
  return true // no value is encoded that often
}

function leadsUp(read: string) {
  const names = read.split(/[/\\]/).map(name => name.replace(/[;?#].*|[\s\p{Cc}]/gsu, ''))
  let depth = 0
  for (const name of names) {
    if (name === '..') depth--
    else if (name !== '.' && name !== '') depth++
    if (depth < 0) return true
  }
  return depth === 0 && names.some(name => name !== '')
}
