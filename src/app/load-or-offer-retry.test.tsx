import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { loadOrOfferRetry } from './load-or-offer-retry'

test('where the code that draws doesn’t come, the page says so without it, and goes on when it does', async () => {
  const load = vi.fn().mockRejectedValue(new TypeError('Failed to fetch'))
  document.body.textContent = 'First view'
  const loaded = loadOrOfferRetry(load, document.body)
  const retry = page.getByRole('alert').getByRole('button', { name: 'Reintentar' })
  await expect.element(retry).toBeVisible()

  load.mockResolvedValue('code')
  await retry.click()
  await expect.element(page.getByText('First view')).toBeVisible()
  expect(await loaded).toBe('code')
})
