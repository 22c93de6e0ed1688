/** A colour as servers write it, "#RRGGBB" or "#AARRGGBB", for CSS; nothing for any other text. */
export function hexColor(text: string | undefined): string | undefined {
  const [, alpha = '', rgb] = text?.match(/^#?([\da-f]{2})??([\da-f]{6})$/i) ?? []
  return rgb && `#${rgb}${alpha}`
}
