/**
 * True if the text matches a regular expression of the backend. Invalid expressions, and those that would freeze the page, match every
 * text.
 */
export function matchesPattern(pattern: string, text: string): boolean {
  if (text.length >= (slowPatterns.get(pattern) ?? Number.POSITIVE_INFINITY)) return true
  try {
    const expression = new RegExp(pattern)
    // With catastrophic backtracking, the duration grows exponentially with the length, so measure short prefixes first. The character
    // \0 at the end makes most expressions fail, which is their slowest case.
    for (let length = 10; length <= text.length; length += 2) {
      const start = performance.now()
      expression.test(`${text.slice(0, length)}\0`)
      if (performance.now() - start < maxDuration) continue
      slowPatterns.set(pattern, length)
      return true
    }
    return expression.test(text)
  } catch {
    return true
  }
}

/** Milliseconds for one match. */
const maxDuration = 25
/** Slow patterns with the text length from which they aren't executed. */
const slowPatterns = new Map<string, number>()
