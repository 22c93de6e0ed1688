import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from '../testing'
import { TabBar } from './tab-bar'

test('scrolls the selected tab into view', async () => {
  const months = Array.from(Array(12).keys(), month => <span key={month}>Mes {month + 1}</span>)
  render(
    <TabBar selected={11} onSelect={vi.fn()}>
      {months}
    </TabBar>,
  )
  await expect.element(page.getByRole('tab', { name: 'Mes 12' })).toBeInViewport({ ratio: 1 })
})
