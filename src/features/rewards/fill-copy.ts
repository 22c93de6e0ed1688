/** Puts values into a text at their places: the first at "__1__", the next at "__2__". */
export const fillCopy = (text: string, ...values: readonly string[]) =>
  values.reduce((filled, value, index) => filled.replaceAll(`__${index + 1}__`, () => value), text)
