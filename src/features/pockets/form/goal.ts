import { readDate } from '../../../design-system/dates/date-text'

/** What the user wants to save, and until when. */
export interface Goal {
  readonly amount: number
  /** "2027-05-31", or empty. */
  readonly date: string
}

const least = 1000
const most = 1_000_000_000

export const isGoalAmount = (amount: number) => amount >= least && amount <= most

/** What is wrong with an amount; nothing before one is typed. */
export const goalAmountFault = (amount: number) =>
  amount !== 0 && !isGoalAmount(amount) ? (amount < least ? 'minAmountMessage' : 'maxAmountMessage') : undefined

export const wireDate = (date: Date) => [date.getFullYear(), ...dayAndMonth(date).reverse()].join('-')

/** "31/05/27" */
export function shownDate(date: string) {
  const day = readDate(date)
  return [...dayAndMonth(day), String(day.getFullYear()).slice(-2)].join('/')
}

const dayAndMonth = (date: Date) => [date.getDate(), date.getMonth() + 1].map(part => String(part).padStart(2, '0'))
