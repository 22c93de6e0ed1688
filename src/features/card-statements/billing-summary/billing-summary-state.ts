import type { BillingSummary } from './records'

export type BillingSummaryState =
  'billingSummaryHomeEmpty' | 'billingWithSummary' | 'billingWithoutSummary' | 'billingSummaryEmptyMovements'

/** Returns the view for a period, in the order of the type: no statement yet, a summary, only a PDF document, or no movements. */
export function billingSummaryState({ periods, periodDetail, openBill }: BillingSummary): BillingSummaryState {
  const { previous, actual, next } = periods
  if (![previous, actual, next].some(({ enable }) => enable)) return 'billingSummaryHomeEmpty'
  if (periodDetail) return 'billingWithSummary'
  return openBill || actual.code ? 'billingWithoutSummary' : 'billingSummaryEmptyMovements'
}
