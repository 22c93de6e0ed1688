/** Replaces the placeholders "__1__", "__2__" and so on with the values. */
export const interpolate = (text: string, ...values: readonly string[]) =>
  // The replacement is a callback, because `replaceAll` would interpret a "$" in a string.
  values.reduce((result, value, index) => result.replaceAll(`__${index + 1}__`, () => value), text)
