/**
 * Returns whether a text matches a regular expression of the backend. If the expression is invalid, or so slow that it would freeze the
 * page, it matches every text.
 */
export function matchesPattern(pattern: string, text: string): boolean {
  if (text.length >= (slowPatterns.get(pattern) ?? Number.POSITIVE_INFINITY)) return true
  try {
    const expression = new RegExp(pattern)
    // With catastrophic backtracking, the duration grows exponentially with the length of the text, so measure short prefixes first.
    // Expressions are slowest when they don't match, which the character \0 at the end ensures for most.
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

/** The number of milliseconds after which an expression counts as slow. */
const maxDuration = 25
/** Slow patterns, with the shortest text length for which they are no longer executed. */
const slowPatterns = new Map<string, number>()
