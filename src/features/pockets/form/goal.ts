import { readDay } from '../../../design-system/dates/date-digits'
import { twoDigits } from '../../../design-system/dates/two-digits'

/** What the user wants to save, and until when. */
export interface Goal {
  readonly amount: number
  /** "2027-05-31", or empty. */
  readonly date: string
}

export const noGoal: Goal = { amount: 0, date: '' }

const least = 1000
const most = 1_000_000_000

export const isGoalAmount = (amount: number) => amount >= least && amount <= most

/** What is wrong with an amount; nothing before one is typed. */
export const goalAmountFault = (amount: number) =>
  amount !== 0 && !isGoalAmount(amount) ? (amount < least ? 'minAmountMessage' : 'maxAmountMessage') : undefined

/** "31/05/27". What is no date is shown as it came. */
export function shownDate(date: string) {
  const day = readDay(date)
  if (!day) return date
  return [day.getDate(), day.getMonth() + 1, day.getFullYear() % 100].map(twoDigits).join('/')
}
