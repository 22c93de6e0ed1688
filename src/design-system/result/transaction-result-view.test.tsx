/*
 * Checks in a browser that the page heading names the status for all three statuses, whether or
 * not an amount is shown.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from '../testing'
import { TransactionResultView } from './transaction-result-view'

test.each([
  ['approved', 'Aprobado'],
  ['pending', 'Pendiente'],
  ['rejected', 'Rechazado'],
] as const)(
  'the heading of a receipt says that the transaction is %s, with and without an amount',
  async (status, statusText) => {
    const receipt = { status, statusText, primaryLabel: 'Listo', primaryAction: () => {} }
    render(<TransactionResultView {...receipt} amount="$599.00" />)
    await expect.element(page.getByRole('heading')).toHaveAccessibleName(`$599.00 ${statusText}`)
    // Without an amount, the status text itself must become the heading.
    render(<TransactionResultView {...receipt} />)
    await expect.element(page.getByRole('heading')).toHaveAccessibleName(statusText)
  },
)
