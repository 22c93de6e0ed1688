/**
 * Binary arithmetic leaves noise in sums of money: 4.10 − 3.00 is 1.0999999999999996. An amount goes through here before
 * it is compared or stored.
 */
export const clearNoise = (amount: number) => Number(amount.toFixed(6))

/** Tested in cents, where both are whole; a step of 0 admits every amount. */
export const isMultipleOf = (step: number, amount: number) =>
  step === 0 || clearNoise(amount * 100) % clearNoise(step * 100) === 0
