/**
 * Whether a text fits a pattern of the backend. An invalid pattern fits everything, and so does one that would hold up the
 * page: such patterns take several times as long for every letter, and longest for a text that they refuse at its end.
 */
export function matchesPattern(pattern: string, text: string): boolean {
  if (text.length >= (slowFrom.get(pattern) ?? Number.POSITIVE_INFINITY)) return true
  try {
    const expression = new RegExp(pattern)
    for (let length = 10; length <= text.length; length += 2) {
      const start = performance.now()
      expression.test(`${text.slice(0, length)}\0`)
      if (performance.now() - start < maxDuration) continue
      slowFrom.set(pattern, length)
      return true
    }
    return expression.test(text)
  } catch {
    return true
  }
}

/** Milliseconds. */
const maxDuration = 25
/** The length of text from which on a pattern is too slow. */
const slowFrom = new Map<string, number>()
