/** Replaces the placeholders "__1__", "__2__" and so on with the values. */
export const interpolate = (text: string, ...values: readonly string[]) =>
  // The replacement is a callback, because `replaceAll` interprets "$" in a string, and amounts contain it.
  values.reduce((result, value, index) => result.replaceAll(`__${index + 1}__`, () => value), text)
