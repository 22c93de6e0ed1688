import { expect, test } from 'vitest'
import { savedBillDueText, savedBillStatusOf } from './due-state'

const now = new Date(2026, 2, 4, 15, 30)
const texts = { expiresIn: 'en __LIMITDAYS días', paidDefeated: 'vencido', expirationDate: 'vence el' }

test.each([
  ['today', '2026-03-04', 250, 'paidPendingWarning', 'en 0 días'],
  ['today, with a timestamp in UTC', '2026-03-04T00:00:00Z', 250, 'paidPendingWarning', 'en 0 días'],
  ['tomorrow', '2026-03-05', 250, 'paidPendingWarning', 'en 1 días'],
  ['in three days', '2026-03-07', 250, 'paidPendingWarning', 'en 3 días'],
  ['in four days', '2026-03-08', 250, 'paidPending', 'vence el 08 Mar'],
  ['yesterday', '2026-03-03', 250, 'paidExpire', 'vencido'],
  ['in month 13, which counts as January', '2026-13-05', 250, 'paidPending', 'vence el 05 Jan'],
  ['on an invalid date', 'pronto', 250, 'paidExpire', 'vencido'],
  ['with an amount of 0', '2026-03-01', 0, 'paid', 'vence el 01 Mar'],
  ['soon, with a negative amount', '2026-03-05', -1, 'unknown', ''],
  ['later, with a negative amount', '2026-03-20', -1, 'unknown', 'vence el 20 Mar'],
])('returns the status and the text of a bill that is due %s', (_, dueDate, dueAmount, status, text) => {
  expect(savedBillStatusOf({ dueDate, dueAmount }, now)).toBe(status)
  expect(savedBillDueText({ dueDate, dueAmount }, texts, now)).toBe(text)
})
