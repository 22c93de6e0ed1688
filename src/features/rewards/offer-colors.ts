import { color, colorForToken } from '../../design-system/tokens/colors'

/** Behind the texts of an offer, which stay readable where the backend names a colour that isn't known. */
export const offerBackground = (name: string) => colorForToken(name, color('corePastelsPastelC'))

/** The colours of a button or a tag. They belong together: where the one behind the words isn't known, neither is taken. */
export function parseColorPair(text = '', background = '') {
  const backgroundColor = colorForToken(background, '') || undefined
  const isKnown = background === '' || backgroundColor !== undefined
  return { textColor: isKnown && text ? colorForToken(text) : undefined, backgroundColor }
}
