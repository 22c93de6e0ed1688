/** Replaces the placeholders "__1__", "__2__" and so on by the values. */
export const fillCopy = (text: string, ...values: readonly string[]) =>
  values.reduce((result, value, index) => result.replaceAll(`__${index + 1}__`, () => value), text)
