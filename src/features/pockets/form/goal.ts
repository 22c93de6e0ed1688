import { parseIsoDay } from '../../../design-system/dates/iso-date'
import { twoDigits } from '../../../design-system/dates/two-digits'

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

/** Turns "2027-05-31" into "31/05/27", and returns other texts unchanged. */
export function formatDate(date: string) {
  const day = parseIsoDay(date)
  if (!day) return date
  return [day.getDate(), day.getMonth() + 1, day.getFullYear() % 100].map(twoDigits).join('/')
}
