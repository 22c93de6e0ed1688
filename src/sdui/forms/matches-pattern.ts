/**
 * Tests a text against a regular expression from the backend. An expression that is invalid, or so slow that it would freeze the page,
 * matches every text.
 */
export function matchesPattern(pattern: string, text: string): boolean {
  if (text.length >= (slowPatterns.get(pattern) ?? Number.POSITIVE_INFINITY)) return true
  try {
    const expression = new RegExp(pattern)
    // Test short prefixes first, because the duration can grow exponentially with the length (catastrophic backtracking). The added \0
    // prevents most matches, since a failing test takes longest.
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

/** In milliseconds. Slower expressions are skipped. */
const maxDuration = 25
/** Slow patterns, with the text length from which on they are skipped. */
const slowPatterns = new Map<string, number>()
