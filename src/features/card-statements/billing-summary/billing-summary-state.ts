import type { BillingSummary } from './records'

export type BillingSummaryState =
  'billingSummaryHomeEmpty' | 'billingWithSummary' | 'billingWithoutSummary' | 'billingSummaryEmptyMovements'

/** Returns which of the four views a period has: no statement yet, a summary, only a PDF document, or no movements. */
export function billingSummaryState({ periods, periodDetail, openBill }: BillingSummary): BillingSummaryState {
  const { previous, actual, next } = periods
  if (![previous, actual, next].some(({ enable }) => enable)) return 'billingSummaryHomeEmpty'
  if (periodDetail) return 'billingWithSummary'
  return openBill || actual.code ? 'billingWithoutSummary' : 'billingSummaryEmptyMovements'
}
