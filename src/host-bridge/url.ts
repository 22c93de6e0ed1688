/**
 * Builds a backend path. Every value that is put in is percent-encoded, a list item by item, so that typed text can't
 * change where a request goes:
 *
 *     url`banking-accounts/account-pocket/device/${country}/pocket?code=${account}&types=${['SAVINGS', 'OTHER']}`
 */
export function url(texts: TemplateStringsArray, ...values: readonly UrlValue[]): string {
  return texts.reduce((built, text, index) => {
    const value = values[index - 1]
    if (!built.includes('?')) refuseUpwards(value)
    return built + encode(value) + text
  })
}

type UrlValue = string | number | boolean | readonly (string | number)[] | PathText | undefined

/** A text that is itself a path, given by the host or the backend: it keeps its slashes and its query. */
export const path = (text: string) => new PathText(text)

class PathText {
  constructor(readonly text: string) {
    const [segments = ''] = text.split('?')
    segments.split(/[/\\]/).forEach(refuseUpwards)
  }
}

function encode(value: UrlValue): string {
  if (value instanceof PathText) return value.text
  return Array.isArray(value) ? value.map(encode).join() : encodeURIComponent(String(value ?? null))
}

/** Servers read "." and ".." as "here" and "one up", percent-encoded or not. */
function refuseUpwards(segment: UrlValue) {
  if (/^(\.|%2e){1,2}$/i.test(String(segment))) throw new Error('A path must not lead upwards')
}
