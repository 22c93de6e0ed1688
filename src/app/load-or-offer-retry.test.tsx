import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { loadOrOfferRetry } from './load-or-offer-retry'

test('offers a retry if the rendering code can’t be loaded, and restores the first view afterwards', async () => {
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
