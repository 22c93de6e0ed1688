/**
 * Removes floating-point errors: 4.10 - 3.00 is 1.0999999999999996 in JavaScript, and this returns 1.1. Needed before amounts are compared
 * or stored.
 */
export const clearNoise = (amount: number) => Number(amount.toFixed(6))

/** Compares cents, because both numbers are integers then. With a step of 0, all amounts are valid. */
export const isMultipleOf = (step: number, amount: number) =>
  step === 0 || clearNoise(amount * 100) % clearNoise(step * 100) === 0
