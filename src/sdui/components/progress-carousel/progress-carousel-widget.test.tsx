import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { cell, openPage } from '../../testing/open-page'

afterEach(() => {
  vi.useRealTimers()
})

const carousel = (...names: readonly string[]) => ({
  type: 'ProgressCarouselComponent',
  id: names.join(),
  style: { name: 'barsProgressCarousel' },
  attributes: { transition_time: 3 },
  content: names.map(name => cell(name)),
})

test('shows the pages one after another, and starts again after the last one', async () => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] })
  await openPage([carousel('Ahorra', 'Paga'), carousel('Sola')])
  const bars = page.getByRole('img', { name: /^Tab/ })
  await expect.element(bars).toHaveAccessibleName('Tab 1 of 2')
  for (const number of [2, 1]) {
    vi.advanceTimersByTime(5999)
    await expect.element(bars).toHaveAccessibleName(`Tab ${3 - number} of 2`)
    vi.advanceTimersByTime(1)
    await expect.element(bars).toHaveAccessibleName(`Tab ${number} of 2`)
  }
})
