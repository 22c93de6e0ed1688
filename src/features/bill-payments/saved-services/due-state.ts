import { daysUntil, formatEnglishDay, parseIsoDay } from '../../../design-system/dates/iso-date'
import type { SavedBillModel } from '../records'

type Due = Pick<SavedBillModel, 'dueDate' | 'dueAmount'>

export type SavedBillStatus =
  | 'paidExpire' // overdue
  | 'paid'
  | 'paidPendingWarning' // due within three days
  | 'paidPending' // due later
  | 'unknown'

export function savedBillStatusOf({ dueDate, dueAmount }: Due, now: Date): SavedBillStatus {
  if (!(dueAmount >= 0)) return 'unknown'
  if (dueAmount === 0) return 'paid'
  const days = daysUntilDue(dueDate, now)
  if (days < 0) return 'paidExpire'
  return days > 3 ? 'paidPending' : 'paidPendingWarning'
}

interface DueTexts {
  /** Contains the placeholder `__LIMITDAYS` for the number of days. */
  readonly expiresIn: string
  readonly paidDefeated: string
  readonly expirationDate: string
}

/** Returns a text about the due date of a saved bill, for example how many days are left. */
export function savedBillDueText(bill: Due, copy: DueTexts, now: Date): string {
  const days = daysUntilDue(bill.dueDate, now)
  const status = savedBillStatusOf(bill, now)
  if (status === 'paidPendingWarning') return copy.expiresIn.replaceAll('__LIMITDAYS', String(days))
  if (status === 'paidExpire') return copy.paidDefeated
  if (status === 'unknown' && days <= 3) return ''
  return `${copy.expirationDate} ${formatDueDate(bill.dueDate)}`
}

/** Returns the number of calendar days until the due date, or -1 if the date is invalid. */
function daysUntilDue(dueDate: string, now: Date): number {
  const due = parseIsoDay(dueDate)
  return due ? daysUntil(due, now) : -1
}

function formatDueDate(dueDate: string) {
  const due = parseIsoDay(dueDate)
  return due ? formatEnglishDay(due) : ''
}
