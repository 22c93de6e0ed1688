import { color, colorForToken } from '../../design-system/tokens/colors'

/** The background color of a card. Unknown color tokens get a light default, on which all texts are readable. */
export const offerBackground = (token: string) => colorForToken(token, color('corePastelsPastelC'))

/** Returns the colors of a button or tag. If the background color is unknown, returns none of them, to keep the text readable. */
export function parseColorPair(textToken = '', backgroundToken = '') {
  const backgroundColor = colorForToken(backgroundToken, '') || undefined
  const isKnown = backgroundToken === '' || backgroundColor !== undefined
  return { textColor: isKnown && textToken ? colorForToken(textToken) : undefined, backgroundColor }
}
