import { color, colorForToken } from '../../design-system/tokens/colors'

/** Returns the background color of a card. For an unknown color token, returns a light color on which all texts are readable. */
export const cardBackgroundColor = (token: string) => colorForToken(token, color('corePastelsPastelC'))

/**
 * Converts the color tokens of a button or tag to CSS colors. If the background token is unknown, the text color is omitted as well,
 * because it could be unreadable on the default background.
 */
export function parseColorPair(textToken = '', backgroundToken = '') {
  const backgroundColor = colorForToken(backgroundToken, '') || undefined
  const isKnown = backgroundToken === '' || backgroundColor !== undefined
  return { textColor: isKnown && textToken ? colorForToken(textToken) : undefined, backgroundColor }
}
