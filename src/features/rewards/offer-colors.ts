import { color, colorForToken } from '../../design-system/tokens/colors'

/** Converts a color token to a CSS color, with a light color as fallback. */
export const cardBackgroundColor = (token: string) => colorForToken(token, color('corePastelsPastelC'))

/** Converts the color tokens of a button or label to CSS colors. */
export function parseColorPair(textToken = '', backgroundToken = '') {
  const backgroundColor = colorForToken(backgroundToken, '') || undefined
  const isKnown = backgroundToken === '' || backgroundColor !== undefined
  // With an unknown background color, the text could be unreadable in its own color.
  return { textColor: isKnown && textToken ? colorForToken(textToken) : undefined, backgroundColor }
}
