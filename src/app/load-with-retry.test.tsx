import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { loadWithRetry } from './load-with-retry'

test('offers a retry if the rendering code can’t be loaded, and then shows the previous content again', async () => {
  const load = vi.fn().mockRejectedValue(new TypeError('Failed to fetch'))
  document.body.textContent = 'Skeleton'
  const loaded = loadWithRetry(load, document.body)
  const retry = page.getByRole('alert').getByRole('button', { name: 'Reintentar' })
  await expect.element(retry).toBeVisible()

  load.mockResolvedValue('code')
  await retry.click()
  await expect.element(page.getByText('Skeleton')).toBeVisible()
  expect(await loaded).toBe('code')
})
