import { logDebug } from '../../../host-bridge/logger'

/** Tests a text against a regular expression from the backend. Invalid and very slow expressions match every text. */
export function matchesPattern(pattern: string, text: string): boolean {
  if (text.length >= (skippedPatterns.get(pattern) ?? Number.POSITIVE_INFINITY)) return true
  try {
    const expression = new RegExp(pattern)
    const slowLength = findSlowLength(expression, text)
    if (slowLength === undefined) return expression.test(text)
    skippedPatterns.set(pattern, slowLength)
  } catch (error) {
    skippedPatterns.set(pattern, 0)
    logDebug(`Mistake in the pattern of a text input: ${error}`)
  }
  return true
}
/** Maps slow and invalid patterns to the text length from which they are skipped. */
const skippedPatterns = new Map<string, number>()

/**
 * Detects catastrophic backtracking before it freezes the page, by testing growing prefixes of the text. An ending is added to each prefix,
 * because an expression takes longest if the text doesn't match.
 */
function findSlowLength(expression: RegExp, text: string): number | undefined {
  // Lookarounds could reject a prefix at once, and hide that the rest is slow. With an empty alternative, they always succeed.
  const withoutLookarounds = new RegExp(expression.source.replace(/\(\?<?[=!]/g, '(?=|'))

  for (let length = 1; length < text.length - 1; length = Math.ceil(length * 1.01)) {
    const prefix = text.slice(0, length)
    const isSlow = () => {
      const start = performance.now()
      withoutLookarounds.test(`${prefix}\0`)
      expression.test(prefix + text.slice(-2))
      return performance.now() - start > 10
    }
    if (isSlow() && isSlow()) return length // measured twice, because the device may have been busy
  }
  return undefined
}
