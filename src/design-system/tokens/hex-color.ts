/** Converts "#RRGGBB" or "#AARRGGBB" to a CSS color. Returns undefined for any other string. */
export function hexColor(text: string | undefined): string | undefined {
  const [, alpha = '', rgb] = text?.match(/^#?([\da-f]{2})??([\da-f]{6})$/i) ?? []
  return rgb && `#${rgb}${alpha}`
}
