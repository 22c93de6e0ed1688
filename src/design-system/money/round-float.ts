/**
 * Removes floating-point errors: 4.10 - 3.00 is 1.0999999999999996 in JavaScript, and this returns 1.1. Needed before amounts are compared
 * or stored.
 */
export const roundFloat = (amount: number) => Number(amount.toFixed(6))

/** True if the amount is a multiple of the step, or if the step is 0. Compares cents, because integers have no rounding errors. */
export const isMultipleOf = (step: number, amount: number) =>
  step === 0 || roundFloat(amount * 100) % roundFloat(step * 100) === 0
