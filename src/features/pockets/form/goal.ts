export interface Goal {
  readonly amount: number
  /** The deadline, such as "2027-05-31". Empty if there is none. */
  readonly date: string
}

export const noGoal: Goal = { amount: 0, date: '' }

const minAmount = 1000
const maxAmount = 1_000_000_000

export const isGoalAmount = (amount: number) => amount >= minAmount && amount <= maxAmount

/** Returns the key of the error message, or undefined if the amount is valid or still missing. */
export function goalAmountError(amount: number) {
  if (amount === 0 || isGoalAmount(amount)) return undefined
  return amount < minAmount ? 'minAmountMessage' : 'maxAmountMessage'
}
