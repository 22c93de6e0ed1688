/** Removes floating-point errors, for example the result of 4.10 - 3.00 in JavaScript: 1.0999999999999996 becomes 1.1. */
export const roundFloat = (amount: number) => Number(amount.toFixed(6))

/** Compares cents, because integers have no rounding errors. A step of 0 allows all amounts. */
export const isMultipleOf = (step: number, amount: number) =>
  step === 0 || roundFloat(amount * 100) % roundFloat(step * 100) === 0
