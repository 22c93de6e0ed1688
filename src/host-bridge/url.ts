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
 * Servers read "." and ".." as "here" and "one up", however they are written and whatever signs stand between the points. A
 * parser of addresses resolves them, and then the path has fewer segments than before.
 */
function leadsElsewhere(built: string) {
  const [path = ''] = built.split(/[?#]/)
  return segments(new URL(`https://service/${path}`).pathname) < segments(`/${path}`)
}
const segments = (path: string) => path.split(/[/\\]/).length
