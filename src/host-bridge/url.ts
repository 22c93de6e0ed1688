/**
 * Builds a backend path. Every value that is put in is percent-encoded, a list item by item, so that typed text can't
 * change where a request goes:
 *
 *     url`banking-accounts/account-pocket/device/${country}/pocket?code=${account}&types=${['SAVINGS', 'OTHER']}`
 */
export function url(texts: TemplateStringsArray, ...values: readonly UrlValue[]): string {
  return texts.map((text, index) => text + (index < values.length ? encode(values[index]) : '')).join('')
}

export type UrlValue = string | number | boolean | readonly (string | number)[] | PathText | undefined

/** A text that is itself a path, given by the host or the backend: it keeps its slashes and its query. */
export const path = (text: string) => new PathText(text)

class PathText {
  constructor(readonly text: string) {
    const [segments = ''] = text.split('?')
    if (segments.split(/[/\\]/).some(leadsUp)) throw new Error('A path must not lead upwards')
  }
}

function encode(value: UrlValue): string {
  if (value instanceof PathText) return value.text
  if (Array.isArray(value)) return value.map(encode).join()
  const text = String(value ?? null)
  if (leadsUp(text)) throw new Error('A path must not lead upwards')
  return encodeURIComponent(text)
}

/** Servers read these as "here" and "one up", percent-encoded or not. */
const leadsUp = (segment: string) => /^(\.|%2e){1,2}$/i.test(segment)
