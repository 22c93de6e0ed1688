import { logDebug } from '../../../host-bridge/logger'

/** Tests a text against a regular expression from the backend. Invalid and very slow expressions match every text. */
export function matchesPattern(pattern: string, text: string): boolean {
  if (text.length >= (skippedPatterns.get(pattern) ?? Number.POSITIVE_INFINITY)) return true
  try {
    const expression = new RegExp(pattern)
    // Test short prefixes first to detect catastrophic backtracking. The added \0 makes most tests fail, which takes longest.
    for (let length = 10; length <= text.length; length += 2) {
      const start = performance.now()
      expression.test(`${text.slice(0, length)}\0`)
      if (performance.now() - start < maxDuration) continue
      skippedPatterns.set(pattern, length)
      return true
    }
    return expression.test(text)
  } catch (error) {
    skippedPatterns.set(pattern, 0)
    logDebug(`Mistake in the pattern of a text input: ${error}`)
    return true
  }
}

/** In milliseconds. Slower expressions are skipped. */
const maxDuration = 25
/** Maps slow and invalid patterns to the text length from which they are skipped. */
const skippedPatterns = new Map<string, number>()
