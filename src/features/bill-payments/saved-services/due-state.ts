import { englishDay, readDay } from '../../../design-system/dates/date-digits'
import type { SavedBillModel } from '../records'

type Due = Pick<SavedBillModel, 'dueDate' | 'dueAmount'>

/** How a saved bill stands: overdue, paid, due later or due soon. */
export type SavedBillStatus = 'paidExpire' | 'paid' | 'paidPending' | 'paidPendingWarning' | 'unknown'

export function savedBillStatusOf({ dueDate, dueAmount }: Due, now: Date): SavedBillStatus {
  if (!(dueAmount >= 0)) return 'unknown'
  if (dueAmount === 0) return 'paid'
  const days = daysUntilDue(dueDate, now)
  if (days < 0) return 'paidExpire'
  return days > 3 ? 'paidPending' : 'paidPendingWarning'
}

interface DueTexts {
  /** With a gap for the days that are left. */
  readonly expiresIn: string
  readonly paidDefeated: string
  readonly expirationDate: string
}

/** When a saved bill is due, in the user's words. */
export function savedBillDueText(bill: Due, copy: DueTexts, now: Date): string {
  const days = daysUntilDue(bill.dueDate, now)
  const status = savedBillStatusOf(bill, now)
  if (status === 'paidPendingWarning') return copy.expiresIn.replaceAll('__LIMITDAYS', String(days))
  if (status === 'paidExpire') return copy.paidDefeated
  if (status === 'unknown' && days <= 3) return ''
  return `${copy.expirationDate} ${formatDueDate(bill.dueDate)}`
}

/** Whole days; today and tomorrow give 0. A date that can't be read counts as over. */
function daysUntilDue(dueDate: string, now: Date): number {
  const due = readDay(dueDate)
  return due ? Math.trunc((due.getTime() - now.getTime()) / 86_400_000) + 0 : -1
}

function formatDueDate(dueDate: string) {
  const due = readDay(dueDate)
  return due ? englishDay(due) : ''
}
